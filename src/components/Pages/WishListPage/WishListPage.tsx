import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWishedProducts } from './useWishedProducts';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { EmptyPage } from '@/components/Shared/EmptyPage';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Loader } from '@/components/Shared/Loader';
import type { LongListHandle } from '@/components/Shared/LongList';
import { Text } from '@/components/Shared/Text';
import { LightningOffer, useFlashOffer } from '@/components/Shop/Blocks/LightningOffer';
import { CompleteDescription } from '@/components/Shop/ListCard/CompleteDescription';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useLogin } from '@/contexts/Login/loginSession';
import { useWishList } from '@/contexts/WishList/WishListProvider';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The wishlist screen. Adding favourites needs no account, but seeing the list needs a login. */
export function WishListPage() {
  const wishList = useWishList((state) => state.wishList);
  const isLogged = useLogin((session) => session.isLogged);
  const { products, hasFailed, retry } = useWishedProducts(wishList);
  const { offer, isPending } = useFlashOffer(products !== undefined);
  const list = useRef<LongListHandle>(null);

  useSmartlookTracking('wishList');
  useFocusEffect(
    useCallback(() => list.current?.scrollToOffset({ offset: 0, animated: false }), []),
  );

  // The catalogue may no longer have any of the products.
  const areAllGone = isLogged && products?.length === 0;
  if (areAllGone || !wishList.some(({ categoriesIds }) => categoriesIds)) {
    return <EmptyPage centered icon="heart-broken" text="Sua lista de favoritos está vazia :(" />;
  }
  if (!products || isPending) {
    return hasFailed ? (
      <LoadFailure text="Não foi possível carregar seus favoritos." onRetry={retry} />
    ) : (
      <Loader />
    );
  }
  if (!isLogged) {
    return (
      <View style={styles.login}>
        <LoginNeeded />
      </View>
    );
  }
  return (
    <CompleteDescription
      ref={list}
      isMoreLink
      isCategory
      products={products}
      ListHeaderComponent={
        <>
          <LightningOffer offer={offer} />
          <Title />
        </>
      }
    />
  );
}

const Title = () => (
  <View style={styles.bar}>
    <Text accessibilityRole="header" aria-level={1} size={fontSizes.title} color={GREEN_TEXT}>
      Meus <Text family={fonts.bold}>desejos</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  login: { marginTop: '70%' },
  bar: {
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
