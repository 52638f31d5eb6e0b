import { ActivityIndicator, Pressable, ScrollView, StyleSheet } from 'react-native';
import { Icon } from '../Icon';
import { Text } from '../Text';
import type { RefreshableScrollProps } from './types';
import { colors } from '@/theme/colors';

/** A browser has no pull-to-refresh, so a button stands above the content. */
export const RefreshableScroll = ({ refreshing, onRefresh, children }: RefreshableScrollProps) => (
  <ScrollView contentContainerStyle={styles.content}>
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
      <Text size={13} color={colors.gray}>
        Atualizar
      </Text>
    </Pressable>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  button: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6, padding: 10 },
});
