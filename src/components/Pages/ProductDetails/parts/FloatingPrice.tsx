/*
 * Draws a price bar with a buy button and a cart button for an available product, and nothing
 * otherwise. The price shown is the PIX price when the product has one, else the plain price. Both
 * buttons ask the same purchase gate before adding, and the gate's state also decides their
 * colours, the buy caption and the notices. The cart's contents only influence the cart icon.
 */
import { NavigationContext, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useAddToCart } from '../useAddToCart';
import { hasPix } from '../useProductPrice';
import { usePurchaseGate } from '../usePurchaseGate';
import { getBlockedButtonMetrics } from './blockedButtonMetrics';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { pixPercent } from '@/components/Shop/ProductCard/cardPrice';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { navigateToCart } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { usePixDiscount } from '@/stores/useCartConfiguration';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';
import { PURCHASE_BLOCKED_FLOATING_LABEL } from '@/utils/purchaseBlocked';

interface Props {
  product: CatalogProduct;
  isKitLook: boolean;
  /**
   * Lets the parent measure the bar. An unavailable product has no bar, so there is no layout call
   * for it.
   */
  onLayout?: ViewProps['onLayout'];
}

/** The bottom price bar. Its buttons add the product without kit items. */
export function FloatingPrice(props: Props) {
  // Availability is checked in this wrapper so that Bar's hooks run only for an available product.
  // An early return between the hooks of a single component would break their order when
  // availability changes.
  return offerOf(props.product).IsAvailable ? <Bar {...props} /> : null;
}

function Bar({ product, isKitLook, onLayout }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const gate = usePurchaseGate();
  // Neither hook gets a kit selection, so ticked items are left out. Separate instances keep the
  // two spinners independent.
  const purchase = useAddToCart();
  const addition = useAddToCart();
  const { Price } = offerOf(product);
  // The percentage may be missing or not numeric, so the caption below tests Number(percent) > 0,
  // which is false for NaN. The discount hook runs even for a product without PIX, since hooks
  // can't be conditional; hasPix chooses between the two prices when drawing.
  const percent = pixPercent(product);
  // Without a usable percentage this is NaN, shown as "-", unless the shop has its own discount.
  const pixPrice = usePixDiscount(Price ?? NaN, percent);
  // A cart without items gives undefined, which counts as not in the cart. Only the icon depends
  // on this; the press handler doesn't look at it.
  const isInCart = cartItems?.items?.some(({ productId }) => productId === product.productId);

  // There are three ways through: a passed gate adds the product and opens the cart, a refusal of
  // a restricted customer stops, and another refusal opens the cart without adding anything.
  const buy = async () => {
    if (gate.pass()) await purchase.addToCart(product);
    // A company gets its notice and the cart; only a restricted customer stays on the page.
    else if (gate.isPurchaseRestricted) return;
    // The customer may have gone elsewhere while the request ran.
    if (navigation.isFocused()) navigateToCart(navigation, { isKitLook });
  };

  // The price column takes the width that the buttons leave. A long amount shrinks to fit, to no
  // less than 65% of its size: 20 points could go down to 13.
  return (
    <View testID="price-bar" onLayout={onLayout} style={styles.bar}>
      <View style={styles.price}>
        <Text adjustsFontSizeToFit minimumFontScale={0.65} numberOfLines={1} style={styles.amount}>
          {convertPriceForReal(hasPix(product) ? pixPrice : Price)}
        </Text>
        {Number(percent) > 0 && (
          <Text numberOfLines={2} size={fontSizes.fixed.caption} color={colors.subtitle}>
            com {Number(percent)}% de desconto no PIX
          </Text>
        )}
      </View>
      <BarButton
        label="Comprar"
        isBusy={purchase.isAdding}
        onPress={buy}
        style={[styles.buy, gate.isPurchaseRestricted && styles.restricted]}
      >
        {gate.isUnderage ? <BlockedLabel /> : <Text style={styles.buyLabel}>Comprar</Text>}
      </BarButton>
      <BarButton
        label="Adicionar ao carrinho"
        isBusy={addition.isAdding}
        spinner={colors.primaryColor}
        onPress={() => gate.pass() && addition.addToCart(product)}
        style={[styles.cart, gate.isPurchaseRestricted && styles.restricted]}
      >
        <Icon
          set="community"
          name={isInCart ? 'cart' : 'cart-plus'}
          color={gate.isPurchaseRestricted ? colors.white : colors.darkGreen}
        />
      </BarButton>
      {/* A dialog hides with its screen, but the notice to a company must show over the cart. */}
      <NavigationContext value={undefined}>{gate.notices}</NavigationContext>
    </View>
  );
}

interface BarButtonProps {
  label: string;
  isBusy: boolean;
  /**
   * White when left out, which suits the filled buy button; the outlined cart button passes a
   * colour of its own.
   */
  spinner?: string;
  onPress(): void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The label keeps the button's name for a screen reader while the spinner replaces the children.
 * The caller's style follows the base style and can override it, as the buy button does by raising
 * minWidth from 48 to 99.
 */
const BarButton = ({ label, isBusy, spinner, onPress, style, children }: BarButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-busy={isBusy}
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    {isBusy ? <ActivityIndicator color={spinner ?? colors.white} /> : children}
  </Pressable>
);

/** A two-line caption, sized to fit the fixed-size button. */
function BlockedLabel() {
  const { width } = useWindowDimensions();
  // The window width determines the metrics, so they follow a rotation or resize. Font size and
  // line height go to each line of text, and whatever remains styles the box around them.
  const { fontSize, lineHeight, ...box } = getBlockedButtonMetrics(width);
  // Each line is a separate Text, so it can shrink on its own, down to 70%. The text also serves
  // as the key, so the lines must differ from each other.
  return (
    <View style={[styles.blocked, box]}>
      {PURCHASE_BLOCKED_FLOATING_LABEL.split('\n').map((line) => (
        <Text
          key={line}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.blockedLine, { fontSize, lineHeight }]}
        >
          {line}
        </Text>
      ))}
    </View>
  );
}

/**
 * In the buttons' style arrays restricted comes after buy or cart, so its grey replaces their
 * colours. Its border colour shows only on the cart button, the one with a border width.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: colors.white,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.15)',
  },
  price: { flex: 1 },
  amount: { color: GREEN_TEXT, fontFamily: fonts.bold, fontSize: fontSizes.fixed.title },
  button: {
    minWidth: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  pressed: { opacity: 0.7 },
  buy: { minWidth: 99, backgroundColor: colors.primaryColor },
  buyLabel: { color: colors.white, fontFamily: fonts.bold, fontSize: fontSizes.fixed.subtitle },
  cart: { borderWidth: 1, borderColor: colors.primaryColor },
  restricted: { borderColor: colors.grayText, backgroundColor: colors.grayText },
  blocked: { alignItems: 'center', justifyContent: 'center' },
  blockedLine: {
    color: colors.white,
    fontFamily: fonts.semibold,
    textAlign: 'center',
    includeFontPadding: false,
  },
});
