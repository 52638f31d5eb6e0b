/*
 * Chooses between the coupon and voucher versions of the shared code field. Each version is a
 * component that calls its own hook, so the hook order stays fixed whichever one is rendered.
 */
import { CodeField } from './CodeField';
import { type CouponFieldProps, useCouponField } from './useCouponField';
import { useVoucherField, type VoucherFieldProps } from './useVoucherField';

/** The field for a discount coupon or, with `isVoucher`, a gift voucher. */
export const Coupon = (
  props: (CouponFieldProps & { isVoucher?: false }) | (VoucherFieldProps & { isVoucher: true }),
) => (props.isVoucher ? <VoucherField {...props} /> : <CouponField {...props} />);

/**
 * The hook's result supplies the text, callbacks, busy flag and message, but not `disabled`, which
 * is therefore passed separately.
 */
const CouponField = (props: CouponFieldProps) => (
  <CodeField
    label="Cupom"
    placeholder="Insira o cupom de desconto"
    disabled={props.disabled}
    {...useCouponField(props)}
  />
);

const VoucherField = (props: VoucherFieldProps) => (
  <CodeField
    label="Vale presente"
    placeholder="Insira seu vale presente"
    {...useVoucherField(props)}
  />
);
