import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { Icon } from './Icon';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** Stands above the content in a browser, which has no pull-to-refresh. */
export const RefreshButton = ({
  refreshing,
  onRefresh,
}: {
  refreshing?: boolean;
  onRefresh(): void;
}) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Atualizar"
    aria-busy={refreshing}
    style={styles.button}
    onPress={() => refreshing || onRefresh()}
  >
    {refreshing ? (
      <ActivityIndicator aria-hidden size={16} color={colors.gray} />
    ) : (
      <Icon set="community" name="reload" size={16} color={colors.gray} />
    )}
    <Text size={fontSizes.fixed.smallText} color={colors.gray}>
      Atualizar
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6, padding: 10 },
});
