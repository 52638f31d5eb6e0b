import { chathub, createInitialAfterSalePayload } from './chat/chathub';
import { masterDataService } from './masterData';
import { getMenuCategories } from './menuCategories';
import { getMessages } from './messages';
import { fetchEnrichedProductNotifications } from './notifications/productNotifications';
import { getProductsByIds } from './products';
import { getReviewPage } from './reviews';
import { getListTickets, getTicket } from './tickets/accountTickets';
import { getProtocolMessages } from './tickets/protocolRecords';
import { protocolsServices } from './tickets/protocolsServices';
import { saveIdToken } from './tickets/protocolsStorage';
import { getAestheticsQuestions } from './tradeIn';
import { getVozCliente } from './vozCliente';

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
    () => fetchEnrichedProductNotifications('ana@exemplo.com', () => {}),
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
  ['a bot answer with neither text nor button', botAnswer, { tag: 'geral', message: {} }, 'failed'],
])('a field of another type counts as missing in %s', async (_, load, body, expected) => {
  sandbox.fault('/', { status: 200, body });
  expect(await load()).toEqual(expected);
});
