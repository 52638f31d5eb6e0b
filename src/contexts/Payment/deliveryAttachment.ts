import type { CheckoutAddress, LogisticsInfo } from '@/services/orderForm';
import type { ShippingAttachment } from '@/services/shippingData';
import { sanitizeAddress } from '@/utils/delivery';

/** The shipping attachment for a cart's chosen delivery; undefined without an address. */
export function deliveryAttachment(
  logisticsInfo: LogisticsInfo[],
  address?: CheckoutAddress | null,
  fallback?: CheckoutAddress,
): ShippingAttachment | undefined {
  const sanitized = sanitizeAddress(address, fallback);
  return sanitized
    ? {
        address: sanitized,
        logisticsInfo: logisticsInfo.map(
          ({ itemIndex, selectedSla, selectedDeliveryChannel, addressId }) => ({
            itemIndex,
            selectedSla,
            selectedDeliveryChannel,
            addressId,
          }),
        ),
      }
    : undefined;
}
