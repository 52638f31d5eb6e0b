import { environmentConstants } from '@/config/environmentConstants';
import { extractNumbers } from '@/utils/formatters';

/** A company's record in the tax registry. */
export interface CorporationData {
  /** The state of registration, such as "SP". */
  address?: { state?: string };
}

/** The URL of a company's record, for `useFetch`. Falsy without a CNPJ. */
export function corporationAddress(cnpj?: string | null): string | undefined {
  const digits = extractNumbers(cnpj);
  return digits && `${environmentConstants.ADMIN_API}/customer/corporation-data/${digits}`;
}
