import type { LogisticsInfo, Sla } from '@/services/orderForm';

/** A delivery option for the whole cart. Its price is the sum over all lines. */
export type DeliveryOption = Sla;

/** The platform's placeholder option, which is never shown. */
const UNNAMED = 'Normal';

/** Merges the platform's per-line quotes by option id. */
export function deliveryOptions(lines: LogisticsInfo[] = []): DeliveryOption[] {
  const options = new Map<string, DeliveryOption>();
  for (const sla of lines.flatMap(({ slas = [] }) => slas)) {
    const listed = options.get(sla.id);
    options.set(sla.id, listed ? { ...listed, price: listed.price + sla.price } : sla);
  }
  options.delete(UNNAMED);
  return [...options.values()];
}
