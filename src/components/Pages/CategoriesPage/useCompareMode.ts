import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { handleClearProductToCompare } from '@/contexts/Cart/comparison';
import type { AppNavigation } from '@/navigation/params';
import type { CatalogProduct } from '@/services/catalogue/products';
import type { Pages } from '@/stores/usePages';
import { clock } from '@/utils/clock';

/** The delay after a blur until the stack's current route is read. */
const LEAVING_MS = 200;

/** Compare mode. It ends when the customer stops it or leaves for a screen other than the comparison. */
export function useCompareMode({ items: products, isLoading }: Pages<CatalogProduct>) {
  const navigation = useNavigation<AppNavigation<'ProductCategories'>>();
  const [showToCompare, setShowToCompare] = useState(false);
  const clearCompareSelection = useCallback(() => {
    setShowToCompare(false);
    handleClearProductToCompare();
  }, []);

  const cancelTimer = useRef<() => void>(undefined);
  useFocusEffect(
    useCallback(() => {
      cancelTimer.current?.();
      clearCompareSelection();
      return () => {
        cancelTimer.current = clock.after(LEAVING_MS, () => {
          const { routes, index } = navigation.getState();
          if (routes[index]!.name !== 'ProductComparisonNew') clearCompareSelection();
        });
      };
    }, [navigation, clearCompareSelection]),
  );
  useEffect(() => () => cancelTimer.current?.(), []);

  // In compare mode the current products stay on screen while others load.
  const [shown, setShown] = useState(products);
  if (showToCompare && !isLoading && shown !== products) setShown(products);

  return {
    products: showToCompare ? shown : products,
    showToCompare,
    openToCompare: () => setShowToCompare(true),
    closeFilter: clearCompareSelection,
  };
}
