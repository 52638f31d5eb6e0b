import { Pressable, View } from 'react-native';
import { searchField } from './searchFieldStyles';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

interface Props {
  navigation: Pick<AppNavigation, 'navigate'>;
  isHeader?: boolean;
}

/** Looks like the search field and opens the search screen. */
export function AutocompleteRedirect({ navigation, isHeader = false }: Props) {
  return (
    <View style={!isHeader && searchField.band}>
      <Pressable
        accessibilityRole="button"
        style={[searchField.box, !isHeader && searchField.framed]}
        onPress={() => navigation.navigate('home', { screen: 'search' })}
      >
        <Text style={searchField.text}>Pesquisar</Text>
        <Icon
          set="material"
          name="search"
          size={18}
          color={isHeader ? colors.gray : colors.primaryColor}
        />
      </Pressable>
    </View>
  );
}
