/*
 * Draws one titled showcase of products. The ids go to useShowcaseProducts, and the products it
 * returns are passed on to either the two-column grid or the full-width cards. The header doesn't
 * wait for them: the title shows at once, the link depends only on `redirect`, and just the count
 * needs loaded products. `badge` and `theme` aren't destructured by name but travel in `look` to
 * whichever layout is drawn, and the header reads the theme from there too.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useShowcaseProducts } from '../Blocks/useShowcaseProducts';
import { GREEN_TEXT } from '../ProductCard/cardColors';
import { HorizontalShoppWindow } from './HorizontalShoppWindow';
import { VerticalShoppWindow } from './VerticalShoppWindow';
import { Text } from '@/components/Shared/Text';
import { openInHome } from '@/navigation/pushOnce';
import type { BadgeInfo } from '@/services/catalogue/badges';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** A list of ids, or a comma-separated string. */
  productsId: string | readonly (string | number)[];
  /** "vertical" renders the two-column grid; any other value renders full-width cards. */
  showcaseType?: string;
  title?: string;
  badge?: BadgeInfo | null;
  theme?: string;
  /** The type "collection" adds the "Ver todos" link to that collection. */
  redirect?: { id: string | number; type: string } | null;
  /**
   * Reaches only the full-width cards; the grid doesn't receive it.
   */
  border?: boolean;
  /** On a landing page the title is larger and the product count is shown. */
  isLP?: boolean;
}

/** A showcase: loads products by id and renders them under a title. */
export const ShoppWindow = memo(function ShoppWindow({
  productsId,
  showcaseType,
  title,
  redirect,
  border = false,
  isLP = false,
  ...look
}: Props) {
  const { products } = useShowcaseProducts(productsId);
  // Outside a landing page, and as long as `products` is undefined or empty, this is 0, which
  // hides the count line. Three loaded products on a landing page give "3 resultados", and one
  // gives "1 resultado".
  const count = (isLP && products?.length) || 0;

  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <View style={styles.titles}>
          {title ? (
            <Text
              accessibilityRole="header"
              numberOfLines={2}
              family={isLP ? fonts.semibold : fonts.heading}
              size={isLP ? fontSizes.titleCard : fontSizes.subtitle}
              color={look.theme === 'dark' ? colors.white : colors.darkColor}
            >
              {title}
            </Text>
          ) : null}
          {count > 0 && (
            <Text color={look.theme === 'dark' ? colors.white : colors.gray}>
              <Text family={fonts.bold}>{`${count} `}</Text>
              {count > 1 ? 'resultados' : 'resultado'}
            </Text>
          )}
        </View>
        {redirect?.type === 'collection' && (
          <Pressable
            role="link"
            aria-label={`Ver todos: ${title}`}
            style={({ pressed }) => [styles.all, pressed && styles.pressed]}
            onPress={() => openInHome('CollectionsProducts', { id: redirect.id, title })}
          >
            <Text
              family={fonts.semibold}
              color={look.theme === 'dark' ? colors.primaryColor : GREEN_TEXT}
            >
              Ver todos
            </Text>
          </Pressable>
        )}
      </View>
      <View style={styles.cards}>
        {showcaseType === 'vertical' ? (
          <VerticalShoppWindow products={products} {...look} />
        ) : (
          <HorizontalShoppWindow products={products} border={border} {...look} />
        )}
      </View>
    </View>
  );
});

/**
 * The negative margins of `all` cancel its padding, so the link's touch area grows by 14 above and
 * below and by 12 at the sides without making the header taller. `titles` may shrink, so a long
 * title wraps and leaves room for the link.
 */
const styles = StyleSheet.create({
  block: { marginVertical: 8 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginHorizontal: 16,
    marginBottom: 12,
  },
  titles: { flexShrink: 1 },
  all: { marginVertical: -14, marginHorizontal: -12, paddingVertical: 14, paddingHorizontal: 12 },
  pressed: { opacity: 0.6 },
  cards: { marginHorizontal: 8 },
});
