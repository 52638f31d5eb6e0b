import { StyleSheet, View } from 'react-native';
import { discountPercent } from './cardPrice';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The "15% OFF" tag of the AI cards, `inset` points from its parent's top left corner. */
export function DiscountTag({ product, inset }: { product: CatalogProduct; inset: number }) {
  const percent = discountPercent(product);
  if (!percent) return null;
  return (
    <View style={[styles.tag, { top: inset, left: inset }]}>
      <Text
        family={fonts.bold}
        size={fontSizes.fixed.caption}
        color={colors.aiSuggestions.discount.text}
      >
        {`${percent}% OFF`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: colors.aiSuggestions.discount.background,
  },
});
