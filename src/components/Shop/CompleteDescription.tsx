import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { BuyButton } from './ListCard/BuyButton';
import { ListCard } from './ListCard';
import type { ProductListProps } from './ListCard/ProductListProps';
import { shownProducts } from './ListCard/shownProducts';
import { LongList } from '@/components/Shared/LongList';
import { useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';
import type { AppNavigation } from '@/routes/params';
import type { CatalogProduct } from '@/services/products';

/**
 * The products of a collection, a search or the wishlist. It scrolls by itself: what stands above
 * and below the cards goes into its header and footer, not into a scroll view around it.
 */
export function CompleteDescription({
  products,
  isMoreLink,
  isCategory,
  ...list
}: ProductListProps) {
  return (
    <LongList
      data={shownProducts(products, isMoreLink || isCategory)}
      keyExtractor={({ productId }, at) => `${productId} ${at}`}
      renderItem={renderCard}
      {...list}
    />
  );
}

const renderCard = ({ item }: { item: CatalogProduct }) => <Card product={item} />;

const Card = memo(function Card({ product }: { product: CatalogProduct }) {
  const navigation = useNavigation<AppNavigation>();
  const { setOptionShare } = useShareOption();
  const open = () => {
    setOptionShare(product);
    const params = { productId: product.productId, isKitLook: false };
    navigation.navigate('home', { screen: 'ProductDetailsPage', params });
  };
  return (
    <ListCard product={product} onOpen={open}>
      <BuyButton product={product} />
    </ListCard>
  );
});
