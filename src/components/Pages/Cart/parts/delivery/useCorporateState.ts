import { corporationAddress, type CorporationData } from '@/services/corporation';
import type { CustomerRecord } from '@/services/masterData';
import { useFetch } from '@/services/useFetch';

/** In which state a company is registered: nothing can be sent to it elsewhere. */
export function useCorporateState(customer: CustomerRecord | ''): string | undefined {
  const cnpj = customer && customer.isCorporate ? customer.corporateDocument : undefined;
  const { data } = useFetch<CorporationData>(corporationAddress(cnpj));
  return data?.address?.state;
}
