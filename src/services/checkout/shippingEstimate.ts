import { apiClient } from '../http/apiClient';
import { list, number, record, text, type ValueOf } from '../http/read';

const estimatedOption = record(
  {
    name: text,
    /** Cents; 0 is free. */
    price: number,
    /** Business days: "3bd". */
    transitTime: text,
  },
  'name',
);
export type EstimatedOption = ValueOf<typeof estimatedOption>;

const simulation = record({
  messages: list(record({ status: text })),
  logisticsInfo: list(record({ slas: list(estimatedOption) })),
});

/**
 * The delivery options for one unit of a SKU to a postal code ("01001-000"). No cart is changed.
 * Rejects with an HTTP error or with a message for the customer.
 */
export async function estimateShipping(
  skuId: string | number,
  postalCode: string,
): Promise<EstimatedOption[]> {
  const body = { items: [{ id: skuId, quantity: 1, seller: 1 }], country: 'BRA', postalCode };
  const { data } = await apiClient.post('/api/checkout/pub/orderForms/simulation', body);
  const { messages, logisticsInfo } = simulation(data, '') ?? {};
  const isRefused = !messages || messages[0]?.status === 'error';
  if (isRefused || !logisticsInfo?.[0]) throw new Error('Ocorreu um erro ao buscar o CEP');
  return logisticsInfo[0].slas ?? [];
}
