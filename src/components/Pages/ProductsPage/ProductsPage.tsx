import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { AutocompleteRedirect } from '@/components/Shop/Header/AutocompleteRedirect';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** A placeholder screen with a field that opens the search. */
export const ProductsPage = ({ navigation }: ScreenProps<'Products'>) => (
  <View style={styles.page}>
    <AutocompleteRedirect navigation={navigation} />
    <View style={styles.middle}>
      <Icon set="feather" name="shopping-bag" size={42} color={colors.gray} />
      <Text>Produtos</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
});
