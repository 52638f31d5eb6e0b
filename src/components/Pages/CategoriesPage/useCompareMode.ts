import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { useProductPages } from '@/components/Shop/Listing/useProductPages';
import { handleClearProductToCompare } from '@/contexts/Cart/comparison';
import type { AppNavigation } from '@/navigation/params';

/** By then the stack knows where the shopper went. */
const LEAVING_MS = 200;

type Listing = Pick<ReturnType<typeof useProductPages>, 'products' | 'isStarting'>;

/** Products are picked for a comparison until the shopper stops, or leaves other than to compare. */
export function useCompareMode({ products, isStarting }: Listing) {
  const navigation = useNavigation<AppNavigation>();
  const [showToCompare, setShowToCompare] = useState(false);
  const clearCompareSelection = useCallback(() => {
    setShowToCompare(false);
    handleClearProductToCompare();
  }, []);

  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useFocusEffect(
    useCallback(() => {
      clearTimeout(leaving.current);
      clearCompareSelection();
      return () => {
        leaving.current = setTimeout(() => {
          const { routes, index } = navigation.getState();
          if (routes[index]!.name !== 'ProductComparisonNew') clearCompareSelection();
        }, LEAVING_MS);
      };
    }, [navigation, clearCompareSelection]),
  );
  useEffect(() => () => clearTimeout(leaving.current), []);

  // Meanwhile the products on the screen stay until others are there.
  const [shown, setShown] = useState(products);
  if (showToCompare && !isStarting && shown !== products) setShown(products);

  return {
    products: showToCompare ? shown : products,
    showToCompare,
    openToCompare: () => setShowToCompare(true),
    closeFilter: clearCompareSelection,
  };
}
