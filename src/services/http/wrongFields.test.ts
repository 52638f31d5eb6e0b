import { chathub, createInitialAfterSalePayload } from '../chat/chathub';
import { getHome } from '../content/home';
import { masterDataService } from '../customers/masterData';
import { fetchSpecsComparison } from '../ai/comparisons';
import { getCoupons } from '../catalogue/coupons';
import { getMenuFilters } from '../catalogue/filters';
import { getInsurances } from '../checkout/insurances';
import { getKitLook } from '../catalogue/kits';
import { searchByFacets } from '../catalogue/listings';
import { getMenuCategories } from '../catalogue/menuCategories';
import { getMessages } from '../notifications/messages';
import { loadProductNotifications } from '../notifications/productNotifications';
import { getCustomerPoints } from '../club/norvClub';
import { getOrder } from '../orders/orders';
import { isPixPaid } from '../orders/paymentStatus';
import { getProductsByIds } from '../catalogue/products';
import { getQuestionPage } from '../reviews/questions';
import { getReviewPage } from '../reviews/reviews';
import { getListTickets, getTicket } from '../tickets/accountTickets';
import { getProtocolMessages } from '../tickets/protocolRecords';
import { protocolsServices } from '../tickets/protocolsServices';
import { saveIdToken } from '../tickets/protocolsStorage';
import { getAestheticsQuestions } from '../tradeIn/tradeIn';
import { getVozCliente } from '../ai/vozCliente';

const question = (valor: unknown, idPregunta: unknown = 9) => ({
  pregunta: { idPregunta, pregunta: 'Liga?', parametro: '' },
  respuestas: [{ detalle: { idRespuesta: 1, definicion: { valor } } }],
});
const botAnswer = () =>
  chathub.postChathubInitial(createInitialAfterSalePayload('hash', 'token')).catch(() => 'failed');

test.each<[string, () => Promise<unknown>, unknown, unknown]>([
  [
    'a customer, whose nulls and undeclared fields are posted back',
    () => masterDataService.getDocuments('ana@exemplo.com'),
    [{ id: 'a', ageVerificationStatus: true, phone: 1199, tradeName: null, score: { a: null } }],
    { id: 'a', phone: '1199', tradeName: null, score: { a: null } },
  ],
  [
    'a review',
    () => getReviewPage('1', 1, 5, '1'),
    { Element: { Reviews: [{ ReviewId: 7, CustomerPhotos: 'a.jpg', Rating: '4' }, 'x'] } },
    { Element: { Reviews: [{ ReviewId: 7, Rating: 4 }] } },
  ],
  [
    'the AI summary, whose lists stay parallel',
    () => getVozCliente('1'),
    {
      data: {
        reviews_list: ['a', {}, 'c'],
        reviews_media: [{ photos: {} }],
        ai_evaluation_summary: { resumo: {}, tags: [{ nome: 'Som' }, { nome: [] }] },
      },
    },
    {
      reviews_list: ['a', '', 'c'],
      reviews_media: [{}],
      ai_evaluation_summary: { tags: [{ nome: 'Som' }] },
    },
  ],
  [
    'a notification',
    () =>
      new Promise((resolve) => {
        void loadProductNotifications('ana@exemplo.com', async (entries) => resolve(entries));
      }),
    { items: [{ id: 5, title: 'Enviado', image: {}, createdAt: {} }] },
    [expect.objectContaining({ id: '5', image: '', createdAt: expect.any(String) })],
  ],
  [
    'messages',
    () => getMessages('ana@exemplo.com'),
    [
      { id: 1, content: {} },
      { id: 2, content: 'Oi', created_at: [] },
    ],
    [{ id: 2, content: 'Oi' }],
  ],
  [
    'tickets',
    getListTickets,
    { _embedded: { ticketResourceList: [{ id: 1, orderId: {}, subject: 3 }, { id: {} }] } },
    [{ id: 1, subject: '3' }],
  ],
  [
    'a ticket’s messages',
    () => getTicket(1),
    { marketplaceGenericMessages: [7, { message: {}, date: 'x' }] },
    { id: 1, marketplaceGenericMessages: [{ date: 'x' }] },
  ],
  [
    'a support ticket’s messages',
    async () => {
      await saveIdToken('token');
      return getProtocolMessages(await protocolsServices.getProtocol(1));
    },
    { orderId: {}, generic_messages: [7, { message: 12, attachments: 'a' }] },
    [{ message: '12' }],
  ],
  ['a trade-in answer', () => getAestheticsQuestions('1'), [question(2020)], [question('2020')]],
  [
    'one of two trade-in questions: without it, the quotation would lack an answer',
    () => getAestheticsQuestions('1'),
    [question('Sim'), question('Sim', {})],
    null,
  ],
  [
    'a product’s clusters and specifications',
    () => getProductsByIds(['1']),
    [{ productId: 1, productName: 'Cabo', productClusters: { 222: 5, 3: {} }, Cor: 7, Peso: {} }],
    [{ productId: '1', productName: 'Cabo', productClusters: { 222: '5' }, Cor: '7', items: [] }],
  ],
  [
    'menu entries',
    getMenuCategories,
    [
      { id: '2', name: 5, spotlight: 1, children: {} },
      { id: 3, name: {} },
    ],
    [{ id: 2, name: '5', spotlight: true, children: [] }],
  ],
  [
    'products found by facets, which all count for paging',
    () => searchByFacets('cor/preto', { page: 1 }),
    { products: [{ productId: 7 }, 'x', { productId: {} }], recordsFiltered: '23' },
    { products: [{ productId: '7' }], total: 23, received: 3 },
  ],
  [
    'filters',
    () => getMenuFilters(1),
    [
      { Name: 'Cor', FieldId: 5, Values: [{ FieldValueId: 1, Value: 2 }, { FieldValueId: 1 }] },
      { Name: 'Tela', FieldId: 6, Values: {} },
    ],
    [{ Name: 'Cor', FieldId: '5', Values: [{ FieldValueId: '1', Value: '2' }] }],
  ],
  [
    'a kit',
    () => getKitLook(1),
    [{ productId: 3, name: {}, images: 'a.jpg', priceWithDiscount: '9.5' }, { productId: [] }],
    [{ productId: 3, priceWithDiscount: 9.5 }],
  ],
  [
    'warranties: the second kind of plan never takes the place of the first',
    () => getInsurances('1'),
    {
      insuranceConfiguration: {
        items: [
          {
            id: 1,
            productId: 2,
            riskTypes: [{ code: 'EW', label: {}, insuranceTypes: ['x', {}] }],
          },
          { id: 1, productId: 2, riskTypes: true },
        ],
      },
    },
    [{ id: '1', productId: '2', riskTypes: [{ code: 'EW', insuranceTypes: [{}, {}] }] }],
  ],
  [
    'a comparison, whose values stay under their products',
    () => fetchSpecsComparison({ products_ids: [], target_audience: '', tone: '' }),
    { data: { specs_comparison: { Peso: { bullets_comparison: [{}, '2 kg'], verdict: [] } } } },
    { Peso: { bullets_comparison: ['', '2 kg'] } },
  ],
  [
    'questions',
    () => getQuestionPage('1', 1),
    {
      Element: [{ Question: 'Serve?', User: 'Ana', Answers: {} }, { Question: {} }],
      Pagination: 3,
    },
    { Element: [{ Question: 'Serve?' }] },
  ],
  [
    'coupons',
    getCoupons,
    [
      { name: 10, collection: { id: 1 }, startDate: '', endDate: '' },
      { name: 'A', collection: 1 },
    ],
    [expect.objectContaining({ name: '10', collection: { id: 1 } })],
  ],
  [
    'the home, which drops blocks of an unknown type',
    getHome,
    {
      id: 7,
      theme: {},
      components: [
        { type: 'toString', title: 'A' },
        { type: 'showcase', title: 5, productsId: [101000, {}], hasTimer: 'false', import: 'x' },
        { type: 'image_p', content: { image: true, redirect: { type: 'form', value: [] } } },
        { type: 'promotional_banner', back: 'user' },
        { type: 'promotional_banner', back: { screen: 'menu' } },
      ],
    },
    {
      id: '7',
      components: [
        { type: 'showcase', title: '5', productsId: ['101000'], hasTimer: false },
        { type: 'image_p', content: { redirect: { type: 'form' } } },
        { type: 'promotional_banner', back: 'user' },
        { type: 'promotional_banner' },
      ],
    },
  ],
  [
    'an order',
    () => getOrder('1-01'),
    { items: [{ name: {}, quantity: '2' }, 7], packageAttachment: { packages: [{ courier: [] }] } },
    expect.objectContaining({
      orderId: '1-01',
      items: [{ name: '', quantity: 2 }],
      packageAttachment: { packages: [{}] },
    }),
  ],
  [
    'a Pix payment’s status, which confirms no payment',
    () => isPixPaid('1', '2'),
    { status: {} },
    false,
  ],
  ['a bot answer with neither text nor button', botAnswer, { tag: 'geral', message: {} }, 'failed'],
])('a field of another type counts as missing in %s', async (_, load, body, expected) => {
  sandbox.fault('/', { status: 200, body });
  expect(await load()).toEqual(expected);
});

test('only an explicit `false` says that a customer is no member of the club', async () => {
  for (const CustomerExists of ['false', 0, {}, null]) {
    sandbox.fault('/points', {
      status: 200,
      body: { CustomerExists, PointsBalance: '120' },
      times: 1,
    });
    expect(await getCustomerPoints('ana@exemplo.com')).toEqual({
      CustomerExists: true,
      PointsBalance: 120,
    });
  }
});
