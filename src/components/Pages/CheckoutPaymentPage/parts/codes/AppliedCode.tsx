/*
 * Shows a code that is already applied and lets the shopper take it off. The parent supplies the
 * text, the noun and the removal itself, while this component keeps just the waiting state.
 * Pressing the button swaps it for a spinner until the parent's promise settles, and then the
 * button returns if the row is still mounted.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** The coupon, or what the voucher is worth. */
  text: string;
  /** The noun for screen readers, such as "cupom". */
  kind: string;
  /**
   * Has to handle its own failures, because the button comes back only after this promise
   * resolves.
   */
  onRemove(): Promise<void>;
}

/** An applied coupon or voucher with its remove button. */
export function AppliedCode({ text, kind, onRemove }: Props) {
  const [isRemoving, setIsRemoving] = useState(false);
  // Joins noun and code into one sentence for screen readers, so "cupom" and "PROMO10" are read as
  // "cupom PROMO10 aplicado".
  const words = `${kind} ${text} aplicado`;

  async function remove(): Promise<void> {
    // Set before the wait, so the spinner replaces the button and a second press cannot start
    // another removal.
    setIsRemoving(true);
    await onRemove();
    setIsRemoving(false);
  }

  return (
    <View style={styles.row}>
      <ReadAloud accessible role="alert" aria-label={words} text={words} style={styles.chip}>
        <Icon set="community" name="tag-outline" size={18} color={colors.white} />
        <View style={styles.divider} />
        <Text numberOfLines={1} style={styles.code}>
          {text}
        </Text>
      </ReadAloud>
      {isRemoving ? (
        <ActivityIndicator
          accessibilityLabel={`Removendo ${kind}`}
          color={colors.greenBadgeColor}
          style={styles.remove}
        />
      ) : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Remover ${kind}`}
          onPress={() => void remove()}
          style={styles.remove}
        >
          <Text style={styles.link}>Remover</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The spinner and the button share the `remove` style, so the row keeps its layout when one
 * replaces the other. The chip can shrink, which lets a long code be cut to one line instead of
 * pushing the button out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48 },
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colors.greenBadgeColor,
  },
  divider: {
    height: 25,
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.white,
  },
  code: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
  },
  remove: { minWidth: 48, height: 48, justifyContent: 'center', alignItems: 'flex-end' },
  link: {
    color: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.text,
  },
});
