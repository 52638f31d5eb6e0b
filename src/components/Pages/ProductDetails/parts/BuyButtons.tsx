/*
 * Draws two purchase buttons: one adds the product and moves on to the cart, the other only adds
 * it. Both ask the purchase gate first, and both use an add-to-cart hook that holds the kit
 * selection, so ticked items go along from either one. The gate also supplies the notices drawn
 * below the buttons. Its restriction is passed as a look rather than as disabled, because a press
 * still has to reach the gate.
 */
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KitSelectionHandle } from '../kitSelection';
import { useAddToCart } from '../useAddToCart';
import { usePurchaseGate } from '../usePurchaseGate';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { navigateToCart } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { PURCHASE_BLOCKED_LABEL } from '@/utils/purchaseBlocked';

interface Props {
  product: CatalogProduct;
  /**
   * Only passed on to navigateToCart; the captions and the added product don't depend on it.
   */
  isKitLook: boolean;
  /** The kit block keeps the caption "Comprar" for an underage customer. */
  isInKitBlock?: boolean;
  /** The ticked kit items are added to the cart with the product. */
  kitSelection: RefObject<KitSelectionHandle>;
}

export function BuyButtons({ product, isKitLook, isInKitBlock, kitSelection }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const gate = usePurchaseGate();
  // Two hook instances keep two isAdding flags, so the spinner shows only on the button that was
  // pressed.
  const purchase = useAddToCart(kitSelection);
  const addition = useAddToCart(kitSelection);

  const buy = async () => {
    // A refusal ends the purchase here: nothing is added and the cart stays closed.
    if (!gate.pass()) return;
    // The add is awaited so that the focus check below looks at the screen after the request, not
    // before it.
    await purchase.addToCart(product);
    // The customer may have gone elsewhere while the request ran.
    if (navigation.isFocused()) navigateToCart(navigation, { isKitLook });
  };

  return (
    <View style={styles.buttons}>
      <NorvButton
        variant="buy"
        looksDisabled={gate.isPurchaseRestricted}
        {...named('Comprar', purchase.isAdding)}
        onPress={buy}
      >
        {purchase.isAdding ? (
          <Loader size="small" color={colors.white} />
        ) : gate.isUnderage && !isInKitBlock ? (
          PURCHASE_BLOCKED_LABEL
        ) : (
          'Comprar'
        )}
      </NorvButton>
      <NorvButton
        variant="buy"
        looksDisabled={gate.isPurchaseRestricted}
        isPrimary={false}
        textColor={GREEN_TEXT}
        {...named('Adicionar ao carrinho', addition.isAdding)}
        onPress={() => gate.pass() && addition.addToCart(product)}
      >
        {addition.isAdding ? <Loader size="small" /> : 'Adicionar ao carrinho'}
      </NorvButton>
      {gate.notices}
    </View>
  );
}

/** A spinner replaces the caption while an add runs. The button stays pressable. */
const named = (label: string, isAdding: boolean) =>
  isAdding ? { accessibilityLabel: label, 'aria-busy': true } : {};

const styles = StyleSheet.create({ buttons: { gap: 12 } });
