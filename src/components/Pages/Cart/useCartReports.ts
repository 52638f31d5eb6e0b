import { useEffect } from 'react';
import { viewCart } from '@/analytics/commerceDecorators';
import { visitCartPageInsider } from '@/analytics/marketingBridge';
import type { OrderForm } from '@/services/orderForm';

/** Tells analytics what stands in the cart, after every change. */
export function useCartReports(cart: OrderForm | undefined): void {
  useEffect(() => {
    if (!cart) return;
    void viewCart(async () => cart)();
    if (cart.items?.length) void visitCartPageInsider(cart);
  }, [cart]);
}
