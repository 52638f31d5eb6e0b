import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { ProductSpecs } from '@/components/Shop/ProductSpecs';
import type { KnownProduct } from '@/navigation/params';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { useProduct } from '@/stores/useProduct';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const imageOf = ({ items }: KnownProduct) => items?.[0]?.images?.[0]?.imageUrl;

/** The form's header. An order's item has no specifications, so the catalogue record is loaded. */
export function ReviewedProduct({ product }: { product: KnownProduct }) {
  const id = String(product.productId);
  const cached = useProduct(({ productMap }) => productMap[id]);
  const fetchProduct = useProduct((store) => store.fetchProduct);
  useLoad(!cached && !product.Icones?.length && (() => fetchProduct(id)), [id]);

  // A failed load caches a record without an id.
  const shown = cached?.productId ? cached : product;
  return (
    <View style={styles.row}>
      <Picture uri={imageOf(shown) ?? imageOf(product)} width={150} height={170} isFirst />
      <View style={styles.details}>
        <Text numberOfLines={3} family={fonts.semibold} size={fontSizes.productEvaluation.title}>
          {shown.productName || shown.items?.[0]?.name}
        </Text>
        {shown.Modelo ? (
          <Text
            color={colors.productEvaluation.text}
            size={fontSizes.productEvaluation.productModel}
          >
            {shown.Modelo}
          </Text>
        ) : null}
        <ProductSpecs product={shown as CatalogProduct} compact size={16} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  details: { flex: 1, gap: 6 },
});
