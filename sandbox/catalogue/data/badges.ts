import { daysFromNow } from './coupons.ts';
import { offerOf, type CatalogProduct } from './product.ts';

/** The collections and single products that add a gift to the cart. */
export const createGiftRules = () => [
  { endDate: daysFromNow(30), collection: [{ id: 2007 }], products: null },
  { endDate: daysFromNow(10), collection: null, products: [{ productId: '303000' }] },
  { endDate: daysFromNow(-1), collection: [{ id: 2004 }], products: null },
];

const highlight = (id: number, rest: object) => ({
  collection: { id },
  badgeActive: false,
  badgeType: 'unico',
  firstBadgeText: '',
  firstBadgeColor: '',
  secondBadgeText: null,
  secondBadgeColor: null,
  ia: false,
  copilot: false,
  freeShipping: false,
  freeShippingColor: '',
  editable: false,
  editableText: null,
  editableColor: null,
  ...rest,
});

/** The highlight that the product page shows for each collection of a product. */
export const collectionHighlights = [
  highlight(2002, {
    badgeActive: true,
    badgeType: 'duplo',
    firstBadgeText: 'Oferta',
    firstBadgeColor: '#dc3545',
    secondBadgeText: 'da semana',
    secondBadgeColor: '#434343',
  }),
  highlight(2003, { badgeActive: true, firstBadgeText: 'Lançamento', firstBadgeColor: '#2d6a94' }),
  highlight(412, { ia: true, copilot: true }),
  highlight(290, { freeShipping: true, freeShippingColor: '#008000' }),
  highlight(533, { editable: true, editableText: 'Até 24x sem juros', editableColor: '#4d4796' }),
];

/** The corner badge of one product in a listing; an empty record when it has none. */
export function badgeOf(product: CatalogProduct | undefined) {
  if (!product) return {};
  const { Price, ListPrice } = offerOf(product);
  if (Price / ListPrice <= 0.86)
    return { type: 'single', primary: 'OFF', secondary: null, variant: 'primary' };
  return {};
}
