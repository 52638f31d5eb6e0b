import type { AddressRecord } from '@/services/masterData';

/** The name that the customer gave, unless a computer did: such a name is a long number. */
export function addressLabel({ addressName }: AddressRecord, index: number): string {
  const digits = addressName?.match(/[1-9]/g)?.length ?? 0;
  return addressName && digits <= 5 ? addressName : `Endereço ${index + 1}`;
}
