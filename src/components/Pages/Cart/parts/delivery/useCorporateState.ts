import { corporationAddress, corporation } from '@/services/customers/corporation';
import type { CustomerRecord } from '@/services/customers/masterData';
import { useFetch } from '@/services/http/useFetch';

/** The state in which a company is registered. It can only receive deliveries there. */
export function useCorporateState(customer: CustomerRecord | ''): string | undefined {
  const cnpj = customer && customer.isCorporate ? customer.corporateDocument : undefined;
  const { data } = useFetch(corporationAddress(cnpj), corporation);
  return data?.address?.state;
}
