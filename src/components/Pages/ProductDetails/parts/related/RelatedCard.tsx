import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { CarouselMetrics } from './carouselMetrics';
import { ProductCardGradientBorder } from './ProductCardGradientBorder';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { DiscountTag } from '@/components/Shop/ProductCard/DiscountTag';
import { FreeShippingBadge } from '@/components/Shop/ProductCard/FreeShippingBadge';
import { NewWishButton } from '@/components/Shop/ProductCard/NewWishButton';
import { PriceBlock } from '@/components/Shop/ProductCard/PriceBlock';
import { useOpenProduct } from '@/components/Shop/ProductCard/useOpenProduct';
import { withCardBoundary } from '@/components/Shop/ProductCard/withCardBoundary';
import { ProductSpecs } from '@/components/Shop/ProductSpecs';
import { type CatalogProduct, specText } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  metrics: CarouselMetrics;
}

const PADDING = 16;

export const RelatedCard = memo(withCardBoundary(Card));

function Card({ product, metrics: { cardWidth, imageWidth, imageHeight } }: Props) {
  const openProduct = useOpenProduct();
  const model = specText(product, 'Modelo');
  return (
    <ProductCardGradientBorder style={[styles.card, { width: cardWidth }]}>
      <DiscountTag product={product} inset={PADDING} />
      <View style={styles.heart}>
        <NewWishButton product={product} />
      </View>
      <Pressable
        role="link"
        onPress={() => openProduct(product)}
        style={({ pressed }) => [styles.body, pressed && styles.pressed]}
      >
        <View style={[styles.imageBox, { width: imageWidth + 12, height: imageHeight + 56 }]}>
          <Picture
            uri={product.items[0]?.images?.[0]?.imageUrl}
            width={imageWidth}
            height={imageHeight}
          />
          <FreeShippingBadge product={product} />
        </View>
        <View style={styles.details}>
          <Text style={styles.name}>{product.productName}</Text>
          {!!model && (
            <Text numberOfLines={2} size={fontSizes.fixed.caption} color={colors.gray}>
              <Text family={fonts.bold}>Modelo:</Text>
              {`\n${model}`}
            </Text>
          )}
          <View style={styles.specs}>
            <ProductSpecs product={product} compact size={16} />
          </View>
          <PriceBlock product={product} showcase="related" />
        </View>
      </Pressable>
    </ProductCardGradientBorder>
  );
}

const styles = StyleSheet.create({
  card: { padding: PADDING, paddingBottom: 20 },
  heart: { alignSelf: 'flex-end', marginBottom: 12 },
  body: { flexGrow: 1, flexDirection: 'row', gap: 16 },
  pressed: { opacity: 0.85 },
  imageBox: { alignItems: 'center', gap: 8, marginTop: 44 },
  details: { flex: 1, gap: 8 },
  name: { fontFamily: fonts.heading, fontSize: fontSizes.fixed.subtitle, lineHeight: 22 },
  specs: { flexGrow: 1 },
});
