/*
 * Drops the expired coupons and lays out the rest in rows of one or two cards under an optional
 * title and subtitle. The filter runs before the rows are formed, so an expired coupon leaves no
 * hole in a row. When no coupon is left the whole band disappears, title included.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CouponCard } from './CouponCard';
import { isCouponValid } from './couponValidity';
import { Text } from '@/components/Shared/Text';
import type { BlockOf } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  data: BlockOf<'coupons'>;
}

/** The valid discount coupons, two to a row. It looks the same on both themes. */
export const Coupons = memo(function Coupons({ data: { title, subtitle, items = [] } }: Props) {
  const coupons = items.filter(({ validity }) => isCouponValid(validity));
  if (!coupons.length) return null;
  // Each even index starts a row with its own coupon and the next one, and odd indexes add
  // nothing. Five coupons give the rows [0, 1], [2, 3] and [4], because `slice` stops at the end
  // of the list; that last card is the one drawn as alone.
  const rows = coupons.flatMap((_, at) => (at % 2 ? [] : [coupons.slice(at, at + 2)]));
  return (
    <View style={styles.band}>
      {!!title && (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      )}
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      {rows.map((row, rowAt) => (
        <View key={rowAt} style={styles.row}>
          {row.map((coupon, at) => (
            <CouponCard key={at} coupon={coupon} isAlone={row.length === 1} />
          ))}
        </View>
      ))}
    </View>
  );
});

const palette = colors.coupons;

const styles = StyleSheet.create({
  band: {
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 24,
    backgroundColor: palette.background,
  },
  title: {
    color: palette.title,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.largeTitle,
    textAlign: 'center',
  },
  subtitle: { color: palette.subtitle, fontSize: fontSizes.fixed.subtitle, textAlign: 'center' },
  row: { flexDirection: 'row', gap: 16 },
});
