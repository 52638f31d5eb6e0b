import { record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { extractNumbers } from '@/utils/formatters';

/** A company's record in the tax registry. `state` is that of its registration, such as "SP". */
export const corporation = record({ address: record({ state: text }) });

/** The URL of a company's record, for `useFetch`. Falsy without a CNPJ. */
export function corporationAddress(cnpj?: string | null): string | undefined {
  const digits = extractNumbers(cnpj);
  return digits && `${environmentConstants.ADMIN_API}/customer/corporation-data/${digits}`;
}
