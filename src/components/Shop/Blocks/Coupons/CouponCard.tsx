/*
 * Draws one coupon as a card and gives it two actions, copying the code and following the offer's
 * link. The link button covers the whole card, and the copy button comes after it in the tree, so
 * it lies on top and receives its own presses. `couponNavigate` turns the coupon's redirect into
 * the arguments of `redirectBlock`. The card draws any coupon it is given, so the caller has to
 * drop the expired ones.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { formatDate } from './couponValidity';
import { copyCoupon } from './copyCoupon';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { redirectBlock } from '@/contexts/ContentRedirect/redirectBlock';
import type { CouponItem } from '@/services/content/contentBlocks';
import type { ContentRedirect } from '@/services/content/contentRedirect';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { printError } from '@/utils/printError';

/**
 * The key type admits undefined so that a coupon without an icon can be looked up directly. It
 * finds nothing, like an unknown name, and the card falls back to the ticket glyph.
 */
const TAG_ICONS = new Map<string | undefined, GlyphName<'material'>>([
  ['star_icon', 'star'],
  ['redeem_icon', 'card-giftcard'],
  ['bolt_icon', 'bolt'],
]);

/**
 * `isAlone` marks a card without a neighbour in its row. It is 163 wide with a padding of 16,
 * while a paired card stretches to share the row and has a padding of 10. The margin of the copy
 * button repeats that padding, 16 or 10, and so puts the button at the right end of the code line;
 * change the two together.
 */
export function CouponCard({ coupon, isAlone }: { coupon: CouponItem; isAlone: boolean }) {
  const { icon, mainText, secondaryText, code = '', redirect } = coupon;
  const validUntil = formatDate(coupon.validity);
  const glyph = TAG_ICONS.get(icon);
  return (
    <View style={[styles.card, isAlone ? styles.alone : styles.paired]}>
      <View style={styles.top}>
        <View style={styles.tag}>
          {glyph ? (
            <Icon set="material" name={glyph} size={10} color={palette.tagIcon} />
          ) : (
            <Icon set="community" name="ticket" size={10} color={palette.tagIcon} />
          )}
        </View>
        {!!validUntil && (
          <View style={styles.validity}>
            <Text style={styles.validityText}>{validUntil}</Text>
          </View>
        )}
      </View>
      <Text style={styles.discount}>{mainText}</Text>
      <Text numberOfLines={2} style={styles.description}>
        {secondaryText}
      </Text>
      <View style={styles.codeLine}>
        <Text style={styles.code}>{code}</Text>
      </View>
      {/* The two buttons are siblings over the card, because buttons must not be nested. */}
      {redirect && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Ver a oferta do cupom ${code}`}
          onPress={() => couponNavigate(redirect)}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Copiar o cupom ${code}`}
        onPress={() => copyCoupon(code)}
        style={[styles.copy, { margin: isAlone ? 16 : 10 }]}
      >
        <Icon set="community" name="content-copy" size={12} color={palette.copyIcon} />
      </Pressable>
    </View>
  );
}

/** A value that is a record also serves as the banner: its `category` or `collection` applies. */
function couponNavigate({ type, value }: ContentRedirect): void {
  // The first test is needed because `typeof null` is also "object". A record passes its `id` as
  // the last argument, so { id: '7' } gives '7', or the record itself if the id is empty. A plain
  // value goes with an empty record and is itself the last argument.
  const record = value && typeof value === 'object' ? value : {};
  try {
    void redirectBlock(type, record, record.id || value);
  } catch (error) {
    printError('Error navigating coupon:', error);
  }
}

const palette = colors.coupons;
const bordered = { borderWidth: 1, borderRadius: 8, borderColor: colors.doveGray };
/**
 * `as const` keeps 'center' a literal type; widened to a string, it would not fit the style types.
 */
const semibold = { color: palette.title, fontFamily: fonts.semibold, textAlign: 'center' } as const;
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The right padding of 32 in `codeLine` equals the width of `copy`, which keeps the code clear of
 * the button. The automatic top margin pushes the code line to the foot of the card, so two cards
 * in a row line up their codes even when their texts differ in height.
 */
const styles = StyleSheet.create({
  card: {
    gap: 8,
    borderRadius: 16,
    backgroundColor: palette.cardBackground,
    boxShadow: `0 0 8px ${palette.shadow}`,
  },
  paired: { flex: 1, padding: 10 },
  alone: { width: 163, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28 },
  tag: {
    ...centered,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: palette.tagBackground,
  },
  validity: { ...bordered, ...centered, flex: 1, minHeight: 28 },
  validityText: { ...semibold, fontSize: fontSizes.fixed.mini },
  discount: { ...semibold, fontSize: fontSizes.fixed.sectionTitle },
  description: {
    minHeight: 28,
    color: palette.description,
    fontSize: fontSizes.fixed.caption,
    lineHeight: 14,
    textAlign: 'center',
  },
  codeLine: {
    ...bordered,
    justifyContent: 'center',
    minHeight: 32,
    marginTop: 'auto',
    paddingLeft: 8,
    paddingRight: 32,
  },
  code: { color: palette.codeText, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.caption },
  copy: { ...centered, position: 'absolute', right: 0, bottom: 0, width: 32, height: 32 },
});
