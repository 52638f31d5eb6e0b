import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { picked } from './picks';
import { NorvButton } from '@/components/Shared/NorvButton';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showSnackbar } from '@/platform/snackbar';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import { colors } from '@/theme/colors';

/** The button that opens the comparison, shown below the list once a product is selected. */
export function CompareBar() {
  const navigation = useNavigation<AppNavigation>();
  const isNeeded = useCartProducts((cart) => cart.productIdCompareToProducts.length > 0);
  const compare = () =>
    picked().length < 2
      ? showSnackbar({ text: 'Selecione ao menos 2 produtos para comparar.' })
      : pushOnce(navigation, 'ProductComparisonNew');
  return isNeeded ? (
    <View style={styles.bar}>
      <NorvButton margin={0} onPress={compare}>
        Comparar
      </NorvButton>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 12,
    paddingHorizontal: 24,
    borderTopWidth: 1,
    borderColor: colors.lightColor,
    backgroundColor: colors.white,
  },
});
