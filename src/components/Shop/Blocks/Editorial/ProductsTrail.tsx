/*
 * Draws products as one wide wrapping grid inside a sideways scroller. The grid's width is
 * computed from the number of products, and that width alone decides where the rows break. A press
 * hands the card's redirect to the content redirect context.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { BlockOf } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const COLUMNS = 5;
/**
 * The room a card takes in its row, margins included: styles.card is 240 wide with 6 on each side,
 * 252 in total. If the parts added up to more, the fifth card would wrap to the next row.
 */
const CARD_WIDTH = 252;

/** A grid of link cards, five to a row, that scrolls sideways as a whole. */
export function ProductsTrail({ products = [] }: Pick<BlockOf<'products_trail'>, 'products'>) {
  const { follow } = useContentRedirect();
  if (!products.length) return null;
  // A short list narrows the grid: 3 products give 756, while 7 give 1260, with five cards in the
  // first row and two in the second.
  const width = Math.min(COLUMNS, products.length) * CARD_WIDTH;
  const grid = (
    <View key="grid" style={[styles.grid, { width }]}>
      {products.map(({ image, title, subtitle, redirect }, at) => (
        <Pressable
          key={at}
          accessibilityRole="button"
          onPress={() => follow(redirect)}
          style={({ pressed }) => [styles.card, pressed && styles.pressed]}
        >
          <Picture uri={image} width={217} height={174} fit="cover" />
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </Pressable>
      ))}
    </View>
  );
  // The grid goes in as an array of one child, which is why it carries a key, so the scroller
  // treats all rows as a single item.
  return (
    <SideScroll label="Sugestões de produtos" inset={4}>
      {[grid]}
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 10 },
  card: {
    width: CARD_WIDTH - 12,
    alignItems: 'center',
    marginHorizontal: 6,
    marginVertical: 7,
    paddingVertical: 15,
    borderRadius: 7,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.7 },
  title: {
    marginTop: 5,
    color: colors.productsTrail.title,
    fontFamily: fonts.heading,
    fontSize: fontSizes.productsTrail.title,
    textAlign: 'center',
  },
  subtitle: {
    width: '90%',
    marginVertical: 10,
    color: colors.productsTrail.subtitle,
    fontSize: fontSizes.productsTrail.subtitle,
    textAlign: 'center',
  },
});
