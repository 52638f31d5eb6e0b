import { useCartProducts, type ComparedProduct } from './useCartProducts';

export const MAX_COMPARE_PRODUCTS = 3;

const change = (work: (products: ComparedProduct[]) => ComparedProduct[]) =>
  useCartProducts.setState(({ productIdCompareToProducts }) => ({
    productIdCompareToProducts: work(productIdCompareToProducts),
  }));

export const handleProductToCompare = (entry: ComparedProduct) =>
  change((products) => (products.length < MAX_COMPARE_PRODUCTS ? [...products, entry] : products));

export const handleRemoveProductToCompare = (productId: string | number) =>
  change((products) => {
    const index = products.findIndex(({ id }) => id === productId);
    return products.filter((_, at) => at !== index);
  });

export const handleClearProductToCompare = () => change(() => []);
