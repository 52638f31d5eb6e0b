/*
 * Shows the cart's coupon with a way to remove it, or the field for entering one. The code comes
 * from the cart store, while its validity and the wanted coupon belong to the page object.
 * Applying and removing both go through the page's functions, and the result returns here as
 * changed page state or cart data.
 */
import { StyleSheet } from 'react-native';
import { couponOf, isCouponIdle } from '../../couponOfCart';
import type { PaymentPage } from '../../usePaymentPage';
import { Section } from '../Section';
import { AppliedCode } from './AppliedCode';
import { Coupon } from './Coupon';
import { handleRequestError } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { removeCoupon } from '@/contexts/Cart/payments';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** The cart's discount coupon, or the field for one. */
export function CouponBlock({ page }: { page: PaymentPage }) {
  const cartItems = useCartProducts((cart) => cart.cartItems) ?? {};
  const coupon = couponOf(cartItems);
  // Codes of up to 16 characters are shown whole. One of 17 becomes its first 8 characters and
  // three dots, 11 in all.
  const shown = coupon.length > 16 ? `${coupon.slice(0, 8)}...` : coupon;

  async function remove(): Promise<void> {
    // Clears the wanted coupon before the request starts, and this is not undone if the request
    // fails.
    page.wantCoupon('');
    try {
      await page.changeCode(removeCoupon);
      // Reached only when the removal succeeded. After a failure the flag keeps its value, so this
      // line does not bring the entry field back.
      page.setState({ isCouponValid: false });
    } catch {
      handleRequestError();
    }
  }

  // The applied view needs both the page's valid flag and a code in the cart. With just one of
  // them, the entry field is shown.
  return (
    <Section title="Cupom de desconto">
      {page.isCouponValid && coupon ? (
        <>
          <AppliedCode text={shown} kind="cupom" onRemove={remove} />
          <Text style={styles.success}>Cupom &apos;{shown}&apos; aplicado com sucesso!</Text>
        </>
      ) : (
        <Coupon
          orderFormId={cartItems.orderFormId!}
          setIsCouponValid={(isCouponValid) => page.setState({ isCouponValid })}
          onBeforeApply={page.wantCoupon}
          applyCode={page.applyCode}
          disabled={page.isApplyingCoupon}
        />
      )}
      <Text style={styles.note}>Apenas 1 código pode ser aplicado por pedido</Text>
      {isCouponIdle(cartItems) && (
        <Text style={styles.idle}>Nenhum desconto foi aplicado. Confira as regras.</Text>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  success: { color: colors.greenBadgeColor, fontSize: fontSizes.fixed.text, lineHeight: 20 },
  note: { color: colors.blackGray, fontSize: fontSizes.fixed.smallText, lineHeight: 18 },
  idle: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderStyle: 'dashed',
    borderColor: colors.noDiscountMessage.border,
    backgroundColor: colors.noDiscountMessage.background,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
  },
});
