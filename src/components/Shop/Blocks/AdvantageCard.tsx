/*
 * Shows the advantages that have not expired in a horizontally scrolling row, and nothing if none
 * are left. Validity is filtered first; each remaining item then gets an icon tinted like its text
 * and a text whose width follows the text scale.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SideScroll } from '@/components/Shared/SideScroll';
import { SvgText } from '@/components/Shared/SvgText';
import { Text } from '@/components/Shared/Text';
import { useTextScale } from '@/components/Shared/textScale';
import type { Advantage } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';
import { decodeSvgIcon } from '@/utils/decodeSvgIcon';

/**
 * 180 points at the designed font size of 14. It grows with the text, so that a text that fits in two
 * lines does so at every size.
 */
const TEXT_WIDTH = (180 / 14) * fontSizes.text;

/**
 * The validity is read as year, month and day, split at the hyphens.
 */
function isValid({ validity = '' }: Advantage): boolean {
  const [year = NaN, month = NaN, day = NaN] = validity.split('-').map(Number);
  // The item stays until the last millisecond of its final day in local time. Date counts months
  // from 0, hence the subtraction. A missing or malformed validity gives NaN, for which the
  // comparison is false, so the negation keeps the item.
  return !(clock.now() > new Date(year, month - 1, day, 23, 59, 59, 999).getTime());
}

/** A row of the shop's advantages, each an icon and a short text. */
export function AdvantageCard({ items, theme }: { items?: Advantage[]; theme?: string }) {
  const textScale = useTextScale();
  // The expiry is checked when the items change, not on each render.
  const shown = useMemo(() => items?.filter(isValid) ?? [], [items]);
  if (!shown.length) return null;
  const isDark = theme === 'dark';
  const color = isDark ? colors.white : colors.grayTitle;
  return (
    <SideScroll isFocusable label="Vantagens" gap={16} inset={16} style={styles.row}>
      {shown.map(({ icon, text }, at) => {
        // If no icon results, the card shows its text alone.
        const svg = decodeSvgIcon(icon, color);
        return (
          <View key={at} style={[styles.card, isDark && styles.dark]}>
            {svg ? <SvgText svg={svg} size={28} /> : null}
            <Text numberOfLines={2} color={color} style={{ maxWidth: TEXT_WIDTH * textScale }}>
              {text}
            </Text>
          </View>
        );
      })}
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 20,
    backgroundColor: colors.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.12)',
  },
  dark: { backgroundColor: colors.darkBlue },
});
