import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { handleClearProductToCompare } from '@/contexts/Cart/comparison';
import type { AppNavigation } from '@/routes/params';

/** By then the stack knows where the shopper went. */
const LEAVING_MS = 200;

/** What was picked for a comparison is let go, unless the shopper is comparing it. */
export function useComparisonEnd() {
  const navigation = useNavigation<AppNavigation>();
  useFocusEffect(
    useCallback(() => {
      handleClearProductToCompare();
      return () => {
        setTimeout(() => {
          const { routes, index } = navigation.getState();
          if (routes[index]!.name !== 'ProductComparisonNew') handleClearProductToCompare();
        }, LEAVING_MS);
      };
    }, [navigation]),
  );
}
