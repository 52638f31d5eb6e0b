import { getCollectionById } from '../catalogue/collections';
import { getCategoryFilters, getMenuFilters } from '../catalogue/filters';
import { getBadgeRules } from '../catalogue/gifts';
import { getCollectionHighlights } from '../catalogue/highlights';
import { getHome } from '../content/home';
import { searchCatalogue } from '../catalogue/listings';
import { getMenuCategories } from '../catalogue/menuCategories';
import { getProductsByIds } from '../catalogue/products';
import { searchProducts } from '../search/search';

const respondWith = (body: unknown) => {
  sandbox.fault('GET /', { status: 200, body });
};
const getProducts = () => getProductsByIds(['1']);

test.each<[string, () => Promise<unknown>]>([
  ['products', getProducts],
  ['a catalogue search', () => searchCatalogue('C:/1/', { page: 1 })],
  ['a text search', () => searchProducts({ query: 'mouse', page: 1 })],
  ['a collection', () => getCollectionById(1)],
  ['the menu', getMenuCategories],
  ['category filters', () => getCategoryFilters('category-1/1')],
])('%s: HTML or an error message with status 200 is a failed request', async (_, read) => {
  for (const body of ['<html></html>', { message: 'Bad gateway' }]) {
    respondWith(body);
    await expect(read()).rejects.toThrow('The response is not');
  }
});

const plan = {
  PaymentSystemGroupName: 'creditCardPaymentGroup',
  NumberOfInstallments: 1,
  Value: 9,
  TotalValuePlusInterestRate: 9,
};
const offer = { Price: null, Installments: [null, plan, { ...plan, Value: null }] };
const sku = { itemId: '11', name: 'Mouse', Videos: null, images: [{ imageUrl: null }] };
const facet = { type: 'TEXT', key: 'cor', name: 'Cor' };

test.each<[string, () => Promise<unknown>, unknown, unknown]>([
  [
    'products',
    getProducts,
    [
      null,
      { productId: null },
      { productId: '2', productName: 'Cabo', productClusters: null, items: null },
      {
        productId: '1',
        productName: null,
        Icones: [null, 'Cor'],
        items: [{ ...sku, sellers: [{ commertialOffer: offer }] }],
      },
    ],
    [
      { productId: '2', productName: 'Cabo', items: [] },
      {
        productId: '1',
        productName: 'Mouse',
        Icones: ['Cor'],
        items: [
          {
            itemId: '11',
            name: 'Mouse',
            images: [],
            sellers: [{ commertialOffer: { Installments: [plan] } }],
          },
        ],
      },
    ],
  ],
  [
    'a listing page, which still counts what it dropped',
    () => searchCatalogue('C:/1/', { page: 1 }),
    [null, { productId: '1', resources: null }, { productId: '2', resources: '0-2/23' }],
    { products: [expect.anything(), expect.anything()], total: 23, received: 3 },
  ],
  [
    'gift rules',
    getBadgeRules,
    [{ collection: null, products: [null, { productId: 1 }] }],
    [{ products: [{ productId: 1 }] }],
  ],
  [
    'highlights',
    getCollectionHighlights,
    [{}, { collection: { id: null } }, { collection: { id: 1 }, editableText: null }],
    [{ collection: { id: 1 } }],
  ],
  [
    'the menu',
    getMenuCategories,
    [
      { id: 1, name: null },
      { id: 2, name: 'Mouses', children: [{ id: 3, name: null }] },
    ],
    [{ id: 2, name: 'Mouses', children: [] }],
  ],
  ['menu filters', () => getMenuFilters(1), [{ Name: 'Cor', FieldId: 'cor' }], []],
  [
    'category filters',
    () => getCategoryFilters('category-1/1'),
    { facets: [null, { ...facet, values: null }] },
    [{ Name: 'Cor', FieldId: 'cor', Values: [] }],
  ],
  [
    'the home, where a banner’s null category has a meaning',
    getHome,
    {
      id: 'h',
      components: [
        null,
        { type: 'coupons', items: null },
        { type: 'home_header', contents: [{ image: null, category: null }] },
      ],
    },
    {
      id: 'h',
      components: [{ type: 'coupons' }, { type: 'home_header', contents: [{ category: null }] }],
    },
  ],
])('nulls and unusable records are dropped from %s', async (_, read, body, cleaned) => {
  respondWith(body);
  expect(await read()).toEqual(cleaned);
});
