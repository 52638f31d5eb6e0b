/*
 * Draws one kit item as a row whose tick is owned by the parent. A toggle reports the row's index
 * upwards, and the new state comes back through isTicked. Pressing the text part instead stores
 * the item for sharing and opens its product page.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/Shared/CheckBox';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { setOptionShare } from '@/contexts/ShareOption/ShareOptionProvider';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import type { KitLookItem } from '@/services/catalogue/kits';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';

interface Props {
  item: KitLookItem;
  /** The item's index in the kit. */
  at: number;
  isTicked: boolean;
  /**
   * Receives the row's own index, so the parent can give every row the same function. A new
   * function on each draw would defeat the memo below.
   */
  onToggle(at: number): void;
}

/** The checkbox and the image toggle the item; the name opens its product page. */
export const KitItemRow = memo(function KitItemRow({ item, at, isTicked, onToggle }: Props) {
  const navigation = useNavigation<AppNavigation>();
  // The image list may be missing or empty; the picture then gets an undefined address instead of
  // the row failing.
  const { productId, name, images, listPrice, priceWithDiscount } = item;
  // The image is hidden from screen readers and skipped by keyboard focus, because the checkbox
  // already offers the same toggle under the item's name.
  return (
    <View style={styles.row}>
      <CheckBox value={isTicked} accessibilityLabel={name} onChange={() => onToggle(at)} />
      <Pressable aria-hidden tabIndex={-1} onPress={() => onToggle(at)}>
        <Picture uri={images?.[0]?.imageUrl} width={87} height={87} />
      </Pressable>
      <Pressable
        accessibilityRole="link"
        onPress={() => {
          // The share option is set before the navigation, so it is in place when the product page
          // opens. The id becomes a string here, while the route below receives it unchanged.
          setOptionShare({ ...item, productId: String(productId) });
          pushOnce(navigation, 'ProductDetailsPage', { productId });
        }}
        style={({ pressed }) => [styles.text, pressed && styles.pressed]}
      >
        <Text size={fontSizes.fixed.text} numberOfLines={3}>
          {name}
        </Text>
        <Text size={fontSizes.fixed.text} color={colors.subtitle}>
          DE: <Text style={styles.struck}>{convertPriceForReal(listPrice)}</Text>
        </Text>
        <Text size={fontSizes.fixed.text} family={fonts.bold} color={colors.subtitle}>
          POR: {convertPriceForReal(priceWithDiscount)}
        </Text>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  text: { flex: 1, gap: 4 },
  pressed: { opacity: 0.7 },
  struck: { color: colors.blackGray, textDecorationLine: 'line-through' },
});
