import type { LogisticsInfo, Sla } from '@/services/orderForm';

/** One way of delivery for the whole cart; its price is that of all lines together. */
export type DeliveryOption = Sla;

/** Never offered: it stands for "no particular way". */
const UNNAMED = 'Normal';

/** The platform quotes each line by itself. */
export function deliveryOptions(lines: LogisticsInfo[] = []): DeliveryOption[] {
  const options = new Map<string, DeliveryOption>();
  for (const sla of lines.flatMap(({ slas = [] }) => slas)) {
    const listed = options.get(sla.id);
    options.set(sla.id, listed ? { ...listed, price: listed.price + sla.price } : sla);
  }
  options.delete(UNNAMED);
  return [...options.values()];
}
