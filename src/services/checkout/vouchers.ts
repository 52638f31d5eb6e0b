import { rejectHtml } from '../http/rejectHtml';
import { list, number, read, record } from '../http/read';
import { apiClient } from '../http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

const { ADMIN_API } = environmentConstants;

/** What is left on a gift voucher, in reais. */
export interface VoucherRecord {
  id: string | number;
  balance: number;
}

/** The records of a voucher code for the customer with this CPF; empty for an invalid code. */
export async function checkVoucher(
  redemptionCode: string,
  document: string,
): Promise<VoucherRecord[]> {
  const cart = {
    grandTotal: 0,
    relationName: '',
    redemptionCode,
    discounts: 0,
    shipping: 0,
    taxes: 0,
    itemsTotal: 0,
  };
  const { data } = await apiClient
    .post<VoucherRecord[]>(`${ADMIN_API}/giftcardusing`, {
      cart,
      client: { id: '', email: '', document },
    })
    .then(rejectHtml);
  return Array.isArray(data) ? data : [];
}

/** The wallet's maximum cashback per purchase, in reais; undefined for an empty response. */
export async function getCashbackCap(): Promise<number | undefined> {
  const { data } = await apiClient.get(`${ADMIN_API}/cashback`);
  return read(list(record({ value: number })), data || [])[0]?.value;
}
