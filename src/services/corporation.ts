import { environmentConstants } from '@/config/environmentConstants';
import { extractNumbers } from '@/utils/formatters';

/** What the tax registry holds of a company. */
export interface CorporationData {
  /** "SP": where it is registered. */
  address?: { state?: string };
}

/** Where the record of a company is read, for `useFetch`; nothing without a CNPJ. */
export function corporationAddress(cnpj?: string | null): string | undefined {
  const digits = extractNumbers(cnpj);
  return digits && `${environmentConstants.ADMIN_API}/customer/corporation-data/${digits}`;
}
