import { shipsFree } from './clusters';
import { ProductBadge } from './ProductBadge';
import type { CatalogProduct } from '@/services/catalogue/products';

export const FreeShippingBadge = ({
  product,
  inline,
}: {
  product: CatalogProduct;
  inline?: boolean;
}) =>
  shipsFree(product) ? <ProductBadge icon="truck" text="Frete grátis" inline={inline} /> : null;
