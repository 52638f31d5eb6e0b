/*
 * Gives the rows on the agent's side of the conversation their common shape: an avatar column,
 * then a column with the bubble and a caption under it. ChatRow fills it with messages and the
 * privacy notice, TypingRow with its dots. The bubble's base style is exported so that the
 * customer's bubbles can build on it too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /**
   * False hides the logo but keeps its 38-point column, so the bubble stays in line with those of
   * other rows.
   */
  showAvatar?: boolean;
  caption?: string;
  /** The bubble's content. Without any, no bubble is drawn. */
  children: ReactNode;
}

/** A row of the bot or the attendant: avatar, bubble and caption. */
export const AgentLayout = ({ showAvatar = true, caption, children }: Props) => (
  <View style={styles.row}>
    <View aria-hidden style={[styles.avatar, showAvatar && styles.filled]}>
      {showAvatar && <NorvLogo width={30} height={19} />}
    </View>
    <View style={styles.column}>
      {children && <View style={[bubbleStyles.bubble, styles.bubble]}>{children}</View>}
      {caption && <Text style={bubbleStyles.caption}>{caption}</Text>}
    </View>
  </View>
);

/**
 * Holds what both sides share. Each side then squares one top corner of the 16-point radius, the
 * left for the agent and the right for the customer.
 */
export const bubbleStyles = StyleSheet.create({
  bubble: { gap: 8, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 16 },
  caption: { marginTop: 4, color: colors.grayText, fontSize: fontSizes.fixed.caption },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  avatar: { width: 38, height: 38, alignItems: 'center', justifyContent: 'center' },
  filled: { borderRadius: 19, backgroundColor: colors.primaryColor },
  column: { flex: 1 },
  bubble: {
    borderTopLeftRadius: 0,
    borderWidth: 1,
    borderColor: colors.grayLightBorder,
    backgroundColor: colors.white,
  },
});
