import type { CatalogProduct } from '../../catalogue/data/product.ts';

/** A delivery option, with the platform's field names. */
export interface Sla {
  id: string;
  name: string;
  deliveryChannel: 'delivery';
  /** Cents. */
  price: number;
  /** Business days: "3bd". */
  transitTime: string;
  shippingEstimate: string;
}

/** Business days from São Paulo to a region, by the first digit of its postal code. */
const DAYS = [2, 3, 4, 4, 7, 8, 11, 6, 5, 6];

/** The delivery options for these products, with price and transit time. */
export function slasTo(postalCode: string, products: CatalogProduct[]): Sla[] {
  const days = DAYS[Number(postalCode[0])] ?? 8;
  const weight = products.reduce((sum, product) => sum + kilos(product), 0);
  const price = Math.round((9.9 + days * 1.6 + weight * 1.2) * 10) * 10;
  const isFree = products.length > 0 && products.every((product) => 290 in product.productClusters);
  return [
    sla('Econômica', isFree ? 0 : price, days + 3),
    sla('Expressa', Math.round(price * 1.7), Math.ceil(days / 2)),
  ];
}

function sla(name: string, price: number, days: number): Sla {
  const transitTime = `${days}bd`;
  return {
    id: name,
    name,
    deliveryChannel: 'delivery',
    price,
    transitTime,
    shippingEstimate: transitTime,
  };
}

/** Parses "1,7 kg" and "69 g". Small products have no weight field. */
function kilos(product: CatalogProduct): number {
  const [weight = ''] = (product['Peso'] as string[] | undefined) ?? [];
  const amount = parseFloat(weight.replace(',', '.')) || 0.3;
  return weight.endsWith('kg') ? amount : amount / (amount > 5 ? 1000 : 1);
}
