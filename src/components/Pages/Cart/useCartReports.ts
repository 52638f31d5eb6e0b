import { useEffect } from 'react';
import { viewCart } from '@/analytics/commerceDecorators';
import { visitCartPageInsider } from '@/analytics/marketingBridge';
import type { OrderForm } from '@/services/checkout/orderForm';

/** Sends the view-cart events after every change of the order form. */
export function useCartReports(cart: OrderForm | undefined): void {
  useEffect(() => {
    if (!cart) return;
    void viewCart(async () => cart)();
    if (cart.items?.length) void visitCartPageInsider(cart);
  }, [cart]);
}
