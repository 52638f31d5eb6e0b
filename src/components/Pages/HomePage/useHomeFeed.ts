import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { homeRows } from './homeRows';
import { handleRequestError } from '@/components/Shared/messages';
import { hasCartFavoriteSource } from '@/components/Shop/Blocks/AIShowcase/aiShowcaseRules';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { useLogin } from '@/contexts/Login/loginSession';
import { useWishList } from '@/contexts/WishList/WishListProvider';
import { MENU_CATEGORIES_ERROR } from '@/services/menuCategories';
import { appAccount } from '@/services/session/appAccount';
import { homeContent } from '@/stores/homeContent';
import { useCategory } from '@/stores/useCategory';
import { useCouponStore } from '@/stores/useCouponStore';
import { useHome } from '@/stores/useHome';
import { afterPaint } from '@/utils/afterPaint';

/** The rows of the home for this shopper; nothing while there is no home to show. */
export function useHomeFeed() {
  const home = useHome(({ homeObj }) => homeObj);
  const isCategoryFetched = useCategory((state) => state.isCategoryFetched);
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const { wishList } = useWishList();
  const seen = useHistory(({ historyList }) => historyList);
  const userToken = useLogin((session) => session.userToken);
  useLoads();

  const isLoggedIn = Boolean(userToken);
  const hasHistory = new Set(seen.map(({ productId }) => productId).filter(Boolean)).size > 1;
  const hasCartOrWishes = hasCartFavoriteSource(cartItems, wishList);
  const rows = useMemo(
    () => homeRows(home.components, { isLoggedIn, hasHistory, hasCartOrWishes }),
    [home.components, isLoggedIn, hasHistory, hasCartOrWishes],
  );

  return { theme: home.theme || 'light', rows: home.id && isCategoryFetched ? rows : undefined };
}

/** All that the home needs is asked for at once; of the home itself, anew at each return to it. */
function useLoads(): void {
  const userToken = useLogin((session) => session.userToken);
  const userData = useLogin((session) => session.userData);
  const userLogin = useLogin((session) => session.userLogin);
  const email = userData ? userData.email : undefined;
  const hasBeenShown = useRef(false);

  useEffect(() => {
    homeContent.load().catch(() => handleRequestError(MENU_CATEGORIES_ERROR));
    // A new phone has no token yet, without which both would be refused once first.
    void appAccount.handleAuth().then(() => {
      void useHome.getState().fetchHomeData();
      useCouponStore.getState().fetchCoupons();
    });
  }, []);

  useFocusEffect(
    useCallback(() => {
      if (hasBeenShown.current) return afterPaint(() => void useHome.getState().fetchHome());
      hasBeenShown.current = true;
      // Another customer may be shown another home.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [userToken, email, userLogin]),
  );
}
