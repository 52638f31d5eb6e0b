/*
 * Derives an order's package from the purchase's feed and the digits of its number. Nothing is
 * stored, so the same order gives the same courier, tracking number and invoice key at each call.
 */
import { dateOf, type Purchase } from './purchases.ts';

/** An order has one package from the moment it is invoiced. */
export function packagesOf(purchase: Purchase, orderId: string) {
  const issuanceDate = dateOf(purchase, 'invoiced');
  if (!issuanceDate) return [];
  // v100000000nrvs-01 gives 10000000001, hence tracking number NV000000001BR and, padded with
  // zeros, a key of 44 digits. The invoice route finds the order by that key.
  const number = orderId.replace(/\D/g, '');
  const deliveredDate = dateOf(purchase, 'delivered');
  const isByPost = Number(purchase.orderGroup.replace(/\D/g, '')) % 2 === 0;
  return [
    {
      courier: isByPost ? 'Correios-Sedex' : 'Transportadora Rota Sul',
      trackingNumber: `NV${number.slice(-9)}BR`,
      trackingUrl: `{origin}/rastreio/${orderId}`,
      invoiceKey: `35${number.padStart(42, '0')}`,
      issuanceDate,
      courierStatus: deliveredDate ? { deliveredDate, finished: true } : null,
    },
  ];
}

export const trackingPage = ({ trackingNumber, courierStatus }: ReturnType<typeof packagesOf>[0]) =>
  `<!doctype html><html lang="pt-BR"><meta name="viewport" content="width=device-width">
<title>Rastreamento</title><body style="font-family: sans-serif; padding: 16px">
<h1>${trackingNumber}</h1><p>${courierStatus ? 'Objeto entregue' : 'Objeto em trânsito'}</p>`;
