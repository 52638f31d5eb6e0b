/*
 * Draws coupons as tiles and follows a coupon's redirect when its tile is pressed. The grid holds
 * the redirect logic, while the tile only draws and reports the press. Tiles are measured from the
 * window rather than from the parent, which is why the parent's padding has to match GRID_PADDING.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { ExclusiveCoupon } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** The padding that the grid's parent must have. */
export const GRID_PADDING = 16;

/** Exclusive coupons as picture tiles, two to a row. */
export function CouponGrid({ coupons, theme }: { coupons: ExclusiveCoupon[]; theme?: string }) {
  const { follow } = useContentRedirect();

  // Reduces the redirect's value to a plain one: { id: 7 } becomes 7, while a value without a
  // truthy id is passed on as it is. A coupon without a redirect still reaches follow, with type
  // and value undefined and the coupon as second argument.
  function open(coupon: ExclusiveCoupon) {
    const { type, value } = coupon.redirect ?? {};
    follow({ type, value: (typeof value === 'object' && value?.id) || value }, coupon);
  }

  return (
    <View style={styles.grid}>
      {coupons.map((coupon, at) => (
        <Coupon key={at} coupon={coupon} theme={theme} onPress={() => open(coupon)} />
      ))}
    </View>
  );
}

interface TileProps {
  coupon: ExclusiveCoupon;
  theme?: string;
  onPress(): void;
}

function Coupon({ coupon: { image, text }, theme, onPress }: TileProps) {
  // The factor 0.48 repeats the '48%' of styles.tile, taken from the row between the parent's
  // paddings. A 390 window gives (390 - 32) * 0.48 = 171.84, and the 116:171 ratio then makes the
  // picture about 116.6 high.
  const width = (useWindowDimensions().width - 2 * GRID_PADDING) * 0.48;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={text || 'Cupom exclusivo'}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <Picture
        uri={image}
        width={width}
        height={(width * 116) / 171}
        fit="cover"
        style={styles.picture}
      />
      <Text
        color={theme === 'dark' ? colors.white : colors.grayTitle}
        size={fontSizes.reviewStarsText}
        style={styles.caption}
      >
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 14 },
  tile: { width: '48%', gap: 8 },
  pressed: { opacity: 0.95 },
  picture: { borderRadius: 16 },
  caption: { textAlign: 'center' },
});
