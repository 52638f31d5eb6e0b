import type { PaymentPage } from '../../usePaymentPage';
import { Section } from '../Section';
import { AppliedCode } from './AppliedCode';
import { Coupon } from './Coupon';
import { useCartProducts } from '@/contexts/Cart/ShoppingCartProvider';

/** The gift voucher that pays its part of the order, or the field for one. */
export function VoucherBlock({ page }: { page: PaymentPage }) {
  const { cartItems = {}, giftCard, removeVoucher } = useCartProducts();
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
        <Coupon isVoucher orderFormId={cartItems.orderFormId!} onTried={page.startAgain} />
      )}
    </Section>
  );
}
