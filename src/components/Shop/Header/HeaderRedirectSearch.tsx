import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { AutocompleteRedirect } from './AutocompleteRedirect';
import type { AppNavigation } from '@/navigation/params';

/** The search field that opens the search screen, as the title of React Navigation's header. */
export function HeaderRedirectSearch() {
  return (
    <View style={styles.centred}>
      <AutocompleteRedirect isHeader navigation={useNavigation<AppNavigation>()} />
    </View>
  );
}

export const HeaderSearchShare = HeaderRedirectSearch;

export function HeaderLogoSearchFilter() {
  return (
    <View style={styles.growing}>
      <AutocompleteRedirect isHeader navigation={useNavigation<AppNavigation>()} />
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { width: '100%', justifyContent: 'center' },
  growing: { width: '100%', minWidth: 0, flexGrow: 1 },
});
