import type { CheckoutAddress, LogisticsInfo } from '@/services/checkout/orderForm';
import type { ShippingAttachment } from '@/services/checkout/shippingData';
import { sanitizeAddress } from '@/utils/delivery';

/** The shipping attachment for a cart's chosen delivery; undefined without an address. */
export function deliveryAttachment(
  logisticsInfo: LogisticsInfo[],
  address?: CheckoutAddress | null,
  fallback?: CheckoutAddress,
): ShippingAttachment | undefined {
  const sanitized = sanitizeAddress(address, fallback);
  const chosen = logisticsInfo.find(({ selectedSla }) => selectedSla);
  return sanitized
    ? {
        address: sanitized,
        logisticsInfo: logisticsInfo.map((entry) => {
          // A warranty that was corrected after the choice is a new line without a delivery.
          const isFollower = !entry.selectedSla && !entry.slas?.length;
          const { selectedSla, selectedDeliveryChannel, addressId } =
            (isFollower && chosen) || entry;
          return { itemIndex: entry.itemIndex, selectedSla, selectedDeliveryChannel, addressId };
        }),
      }
    : undefined;
}
