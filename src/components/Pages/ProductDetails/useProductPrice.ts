import { pixPercent } from '@/components/Shop/ProductCard/cardPrice';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { usePixDiscount } from '@/stores/useCartConfiguration';
import { getAmountInstallments, PIX_CODE } from '@/utils/prices';

/** Whether the product is cheaper when it is paid by Pix. */
export const hasPix = (product: CatalogProduct): boolean =>
  PIX_CODE in (product.productClusters ?? {});

/** The amounts shown by the price block and the price bar, in reais. */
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
    /** The struck-through price. Set only when it is higher than the current one. */
    listPrice: ListPrice && Price && ListPrice > Price ? ListPrice : undefined,
    /** Includes the Pix discount, if any. */
    price,
    saving: ListPrice && Price && price ? Price - price : 0,
    /** The product's own percentage, or 0. `price` uses the shop-wide one when that is set. */
    pixPercent: percent,
    /** The price by card in a single instalment. */
    cardPrice: byCard[0]?.Value,
    installments:
      amountInstallments && valueInstallment
        ? { count: amountInstallments, value: valueInstallment }
        : undefined,
  };
}
