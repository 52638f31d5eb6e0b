import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CorporateModal } from '../PurchaseGates/CorporateModal';
import { HeaderButton } from './HeaderButton';
import { HEADER_CART_ICON_SIZE } from './headerMetrics';
import { CountBadge } from '@/components/Shared/CountBadge';
import { Icon } from '@/components/Shared/Icon';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useLogin } from '@/contexts/Login/loginSession';
import { colors } from '@/theme/colors';
import { unitCount } from '@/utils/unitCount';

/** The cart icon with the item count. A corporate customer gets a notice instead of the cart. */
export function CartButton({ openCart }: { openCart: () => void }) {
  const items = useCartProducts((cart) => cart.cartItems?.items);
  const userData = useLogin((session) => session.userData);
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);

  const count = unitCount(items);
  const content = count ? `, ${count} ${count === 1 ? 'item' : 'itens'}` : '';
  const isCorporate = Boolean(userData && userData.isCorporate);

  return (
    <>
      <HeaderButton
        label={`Carrinho${content}`}
        onPress={() => (isCorporate ? setIsNoticeOpen(true) : openCart())}
      >
        <CountBadge count={count} style={styles.badge} />
        <Icon
          set="community"
          name="cart-outline"
          size={HEADER_CART_ICON_SIZE}
          color={colors.white}
        />
      </HeaderButton>
      <CorporateModal visible={isNoticeOpen} onContinue={() => setIsNoticeOpen(false)} />
    </>
  );
}

// 6 above the icon and 15 from its left edge, plus the button's padding of 12.
const styles = StyleSheet.create({ badge: { top: 12 - 6, left: 12 + 15 } });
