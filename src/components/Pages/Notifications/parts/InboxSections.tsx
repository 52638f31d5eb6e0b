/*
 * Holds the two pieces of the inbox that are not rows: the heading of a section and the notice
 * that fills an empty inbox. Neither keeps state. The notice picks its wording from `hasFailed`
 * and offers the reload button only after a failure, since an empty inbox leaves nothing to retry.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { ReloadButton } from '@/components/Shared/RetryButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export const SectionHeader = ({ title, onSeeAll }: { title: string; onSeeAll?(): void }) => (
  <View style={styles.header}>
    <Text
      accessibilityRole="header"
      size={fontSizes.fixed.heading}
      family={fonts.bold}
      color={colors.grayTitle}
    >
      {title}
    </Text>
    {onSeeAll && (
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={`Ver todos os ${title.toLowerCase()}`}
        style={styles.seeAll}
        onPress={onSeeAll}
      >
        <Text size={fontSizes.fixed.text} family={fonts.semibold} color={colors.primaryColorDark}>
          Ver todos
        </Text>
      </Pressable>
    )}
  </View>
);

/** Stands in place of the rows when there are none, or when they could not be loaded. */
export const InboxNotice = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry(): void }) => (
  <View style={styles.notice}>
    <Icon set="community" name="bell-outline" size={64} color={colors.cloudy} />
    <Text
      size={fontSizes.fixed.heading}
      family={fonts.bold}
      color={colors.grayTitle}
      style={styles.centered}
    >
      {hasFailed ? 'Não foi possível carregar as notificações' : 'Nenhuma notificação'}
    </Text>
    {hasFailed ? (
      <ReloadButton onPress={onRetry} />
    ) : (
      <Text size={fontSizes.fixed.text} color={colors.blackGray} style={styles.centered}>
        Quando houver novidades, elas aparecerão aqui
      </Text>
    )}
  </View>
);

/**
 * `minHeight` keeps a header without a link at 52 or more. The header pads only its left side
 * because the link brings its own 16 all round, which also enlarges its touch area.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingLeft: 16,
  },
  seeAll: { padding: 16 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 32 },
  centered: { textAlign: 'center' },
});
