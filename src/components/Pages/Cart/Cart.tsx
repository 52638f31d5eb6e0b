/*
 * Renders the cart screen from the shared cart store: one row per sellable line, then the delivery
 * section, with login, warranty and biometric dialogs alongside. The order form comes from
 * useCartProducts, and the cartLines helpers derive what the rows need from it. Changes go back
 * through the store actions handed to each row, so the screen itself keeps only the open state of
 * its dialogs. With no rows to show, it picks between a retry page, an empty page, a skeleton and
 * nothing.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { kitBenefits, sellableLines, warrantyLines } from './cartLines';
import { CartSkeleton } from './parts/CartSkeleton';
import { AddressShipping } from './parts/delivery/AddressShipping';
import { CartItem } from './parts/item/CartItem';
import { ExtendedWarranty } from './parts/warranty/ExtendedWarranty';
import { useCartBiometricOffer } from './useCartBiometricOffer';
import { useCartReports } from './useCartReports';
import { useCartVisit } from './useCartVisit';
import { useLostGifts } from './useLostGifts';
import { useModal } from './useModal';
import { CART_NOT_LOADED, useSharedCart } from './useSharedCart';
import { useSoldOutLines } from './useSoldOutLines';
import { useStoredCart } from './useStoredCart';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { EmptyPage } from '@/components/Shared/EmptyPage';
import { ReloadButton } from '@/components/Shared/RetryButton';
import { BiometricModal } from '@/components/Shop/Login/BiometricModal';
import { ModalLogin } from '@/components/Shop/ModalLogin';
import { decreaseItem, excludeItem, increaseItem } from '@/contexts/Cart/lines';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import type { AppNavigation } from '@/navigation/params';
import { lineIdOf } from '@/services/checkout/orderForm';

interface Props {
  navigation: AppNavigation<'carrinho'> | AppNavigation<'CheckoutUserDataResume'>;
  route: { params?: { orderFormId?: string; justLoggedIn?: boolean } };
}

export function Cart({ navigation, route }: Props) {
  const { orderFormId, justLoggedIn = false } = route.params ?? {};
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const isLoadingCart = useCartProducts((cart) => cart.isLoadingCart);
  const isLoadingPaymentData = useCartProducts((cart) => cart.isLoadingPaymentData);
  const stored = useStoredCart();
  const shared = useSharedCart(navigation, orderFormId);
  const [isLoginOpen, setIsLoginOpen] = useState(false);
  const [isWarrantyOpen, openWarranty, closeWarranty] = useModal();

  // A cart that is not there yet becomes an empty form, for which sellableLines returns no rows,
  // so the hooks below need no null check.
  const form = cartItems ?? {};
  const lines = sellableLines(form);
  // This and the following hooks must stay above the early returns, because React needs the same
  // hooks in the same order on each render.
  const biometricOffer = useCartBiometricOffer(navigation, justLoggedIn, lines.length > 0);
  useCartVisit();
  useSoldOutLines();
  useLostGifts();
  useCartReports(cartItems);
  useSmartlookTracking('carrinho');

  // Failures and loading matter only without rows; a cart already on screen stays visible during a
  // reload. Failure is tested before loading and emptiness, so a failed load is not reported as an
  // empty cart.
  if (!lines.length) {
    if (shared.hasFailed) return <NotLoaded onRetry={shared.retry} />;
    if (stored.hasFailed) return <NotLoaded onRetry={stored.retry} />;
    const isLoading = isLoadingCart || isLoadingPaymentData || stored.isLoading;
    if (!isLoading) return <EmptyPage centered icon="cart-outline" text="Carrinho vazio" />;
    // Items that are all hidden, such as a single sold-out product, give items.length 1 but no
    // rows; nothing is drawn then until loading ends.
    return form.items?.length ? null : <CartSkeleton />;
  }

  const benefits = kitBenefits(form);
  const insuranceItems = warrantyLines(form);
  // Rows without a line id are keyed by SKU and index, so equal SKUs at 4 and 5 still get
  // different keys. ExtendedWarranty is mounted only while open, so it starts afresh each time.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <ModalLogin isOpen={isLoginOpen} setIsOpen={setIsLoginOpen} navigation={navigation} />
      {isWarrantyOpen && <ExtendedWarranty onClose={closeWarranty} />}
      {lines.map((line) => (
        <CartItem
          key={lineIdOf(line.product) ?? `${line.product.id}-${line.index}`}
          {...line}
          decrease={decreaseItem}
          increase={increaseItem}
          exclude={excludeItem}
          openModalInsurance={openWarranty}
          benefits={benefits}
          insuranceItems={insuranceItems}
        />
      ))}
      <AddressShipping handleShowModalLogin={() => setIsLoginOpen(true)} />
      <BiometricModal {...biometricOffer} />
    </ScrollView>
  );
}

const NotLoaded = ({ onRetry }: { onRetry(): void }) => (
  <View style={styles.notLoaded}>
    <EmptyPage icon="cart-outline" text={CART_NOT_LOADED} />
    <ReloadButton onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  notLoaded: { flex: 1, justifyContent: 'center', padding: 24 },
});
