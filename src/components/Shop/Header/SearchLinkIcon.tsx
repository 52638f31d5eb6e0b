import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { HeaderButton } from './HeaderButton';
import { Icon } from '@/components/Shared/Icon';
import type { AppNavigation } from '@/navigation/params';
import { IS_IOS } from '@/platform/isIos';
import { colors } from '@/theme/colors';

/** Opens the search screen in the "searchList" tab. */
export function SearchLinkIcon() {
  const navigation = useNavigation<AppNavigation>();
  return (
    <View style={styles.icon}>
      <HeaderButton
        label="Pesquisar"
        onPress={() => navigation.navigate('searchList', { screen: 'search' })}
      >
        <Icon set="feather" name="search" size={26} color={colors.white} />
      </HeaderButton>
    </View>
  );
}

const styles = StyleSheet.create({ icon: { top: IS_IOS ? -1 : 3, marginRight: 18 } });
