/** A gift voucher; money in reais. */
export interface Voucher {
  id: string;
  code: string;
  balance: number;
}

export const createVouchers = (): Voucher[] => [
  { id: 'vale-50', code: 'VALE50', balance: 50 },
  { id: 'vale-5000', code: 'VALE5000', balance: 5000 },
  { id: 'vale-usado', code: 'VALEUSADO', balance: 0 },
];

/** The wallet's maximum cashback per purchase, in reais. */
export const CASHBACK_CAP = 1000;

/** Codes are compared without regard to case and surrounding blanks. */
export const findVoucher = (vouchers: Voucher[], code = '') =>
  vouchers.find((voucher) => voucher.code === code.trim().toUpperCase());
