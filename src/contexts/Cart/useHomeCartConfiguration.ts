import { getCartConfiguration } from '@/services/orderForm';
import { useCartConfiguration } from '@/stores/useCartConfiguration';

/** Without an answer there is no configuration: prices then use their own percentages. */
async function getCartConfig(): Promise<void> {
  const [first] = await getCartConfiguration();
  useCartConfiguration.getState().fetchCartConfig(first);
}

/** For the home, which reads what holds for every cart once, when it is first shown. */
export const useHomeCartConfiguration = () => ({ getCartConfig });
