/*
 * Puts a heading above the product's specifications, which ProductSpecs draws from the record; it
 * has no state or logic of its own.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { ProductSpecs } from '@/components/Shop/ProductSpecs';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export const ResumedDescription = ({ product }: { product: CatalogProduct }) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" size={fontSizes.priceHighlight} family={fonts.bold}>
      Detalhes do produto
    </Text>
    <ProductSpecs productPage product={product} size={30} />
  </View>
);

/**
 * The top margin lies inside the view that ProductContainer measures, so the offset reported there
 * is 24 above this section's border. Changing the margin moves the border but not that offset.
 */
const styles = StyleSheet.create({
  section: {
    gap: 20,
    marginTop: 24,
    paddingVertical: 24,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
});
