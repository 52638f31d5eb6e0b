/*
 * Shows the applied gift voucher with its balance, or the field for entering one. The cart store's
 * gift card list decides which, and removal clears the voucher before the page starts again.
 */
import type { PaymentPage } from '../../usePaymentPage';
import { Section } from '../Section';
import { AppliedCode } from './AppliedCode';
import { Coupon } from './Coupon';
import { removeVoucher, useCartProducts } from '@/contexts/Cart/useCartProducts';

/** The applied gift voucher, or the field for one. */
export function VoucherBlock({ page }: { page: PaymentPage }) {
  const cartItems = useCartProducts((cart) => cart.cartItems) ?? {};
  const giftCard = useCartProducts((cart) => cart.giftCard);
  // Only the first entry is used. Its key `0` holds the service's first record, which is where the
  // balance is read.
  const [voucher] = giftCard;

  async function remove(): Promise<void> {
    removeVoucher();
    page.startAgain();
  }

  return (
    <Section title="Vale presente Norv">
      {voucher ? (
        <AppliedCode text={`R$ ${voucher[0]?.balance}`} kind="vale presente" onRemove={remove} />
      ) : (
        <Coupon isVoucher orderFormId={cartItems.orderFormId!} applyCode={page.applyCode} />
      )}
    </Section>
  );
}
