import type { AddressRecord } from '@/services/customers/masterData';

/** The address's name, unless it is empty or generated (a long number). */
export function addressLabel({ addressName }: AddressRecord, index: number): string {
  const digits = addressName?.match(/[1-9]/g)?.length ?? 0;
  return addressName && digits <= 5 ? addressName : `Endereço ${index + 1}`;
}
