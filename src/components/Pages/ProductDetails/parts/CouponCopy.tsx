/*
 * Draws a bordered row with a coupon code between a ticket icon and a copy icon, and hands the
 * code to copyCoupon when the row is pressed.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { copyCoupon } from '@/components/Shop/Blocks/Coupons/copyCoupon';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/** The product's coupon code. A press copies it. */
export function CouponCopy({ couponName }: { couponName: string }) {
  // The whole row is one button with its own label, so a screen reader announces the action and
  // the code together instead of separate texts.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Copiar o cupom de desconto ${couponName}`}
      onPress={() => copyCoupon(couponName)}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
    >
      <Icon set="community" name="ticket" size={19} color={colors.darkGreen} />
      <Text allowFontScaling={false} numberOfLines={1} color={colors.blackGray}>
        Cupom de desconto:
      </Text>
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        family={fonts.bold}
        color={colors.blackGray}
        style={styles.name}
      >
        {couponName}
      </Text>
      <Icon set="community" name="content-copy" size={24} color={colors.darkGreen} />
    </Pressable>
  );
}

/**
 * The name takes the remaining width, which pushes the copy icon to the right edge. A code too
 * long for its single line is cut on screen only; the full one is still copied.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 24,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.greenLime,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.7 },
  name: { flex: 1 },
});
