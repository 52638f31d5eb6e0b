import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AccountMenu } from './AccountMenu';
import { CategoriesMenu } from './CategoriesMenu';
import { useDrawerMenu } from '@/contexts/DrawerMenu/DrawerMenuProvider';
import { colors } from '@/theme/colors';

export function DrawerPanel() {
  const typeDrawer = useDrawerMenu((menu) => menu.typeDrawer);
  return (
    <SafeAreaView edges={['top', 'bottom', 'left']} style={styles.panel}>
      <ScrollView contentContainerStyle={styles.cards}>
        {typeDrawer === 'account' ? <AccountMenu /> : <CategoriesMenu />}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colors.background },
  cards: { flexGrow: 1, gap: 8 },
});
