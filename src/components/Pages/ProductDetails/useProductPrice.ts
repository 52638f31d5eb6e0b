import { pixPercent } from '@/components/Shop/ProductCard/cardPrice';
import { type CatalogProduct, offerOf } from '@/services/products';
import { usePixDiscount } from '@/stores/useCartConfiguration';
import { getAmountInstallments, PIX_CODE } from '@/utils/prices';

/** Whether the product is cheaper when it is paid by Pix. */
export const hasPix = (product: CatalogProduct): boolean =>
  PIX_CODE in (product.productClusters ?? {});

/** What the price block and the price bar say of a product, in reais. */
export function useProductPrice(product: CatalogProduct) {
  const { Price, ListPrice, Installments = [] } = offerOf(product);
  const percent = Number(pixPercent(product) ?? 0);
  const pixPrice = usePixDiscount(Price ?? 0, percent);
  const price = hasPix(product) ? pixPrice : Price;

  const byCard = Installments.filter(
    ({ PaymentSystemGroupName }) => PaymentSystemGroupName === 'creditCardPaymentGroup',
  );
  const { amountInstallments, valueInstallment } = getAmountInstallments(
    byCard,
    product.productClusters,
  );

  return {
    /** The former price, where there is one to strike. */
    listPrice: ListPrice && Price && ListPrice > Price ? ListPrice : undefined,
    /** With the Pix discount, where there is one. */
    price,
    saving: ListPrice && Price && price ? Price - price : 0,
    /** The product's own percentage, 0 for none; the price takes the shop's where that is set. */
    pixPercent: percent,
    /** By card, at once. */
    cardPrice: byCard[0]?.Value,
    installments:
      amountInstallments && valueInstallment
        ? { count: amountInstallments, value: valueInstallment }
        : undefined,
  };
}
