import { corporationAddress, corporation } from '@/services/corporation';
import type { CustomerRecord } from '@/services/masterData';
import { useFetch } from '@/services/useFetch';

/** The state in which a company is registered. It can only receive deliveries there. */
export function useCorporateState(customer: CustomerRecord | ''): string | undefined {
  const cnpj = customer && customer.isCorporate ? customer.corporateDocument : undefined;
  const { data } = useFetch(corporationAddress(cnpj), corporation);
  return data?.address?.state;
}
