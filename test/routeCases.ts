/*
 * Tells a test how to open each screen of the app: the stack that holds it, its params, a text
 * that proves it loaded, and any state to prepare first. The table at the end is typed by screen
 * name, so the compiler rejects a screen without a case, a stack that lacks the screen and a
 * missing required param. Params that depend on back-end data are functions, which fetch through
 * the app's own services when they are called. The small helpers before the table supply those
 * params or leave the state that an earlier screen would have left.
 */
import { customers, newcomer } from '../sandbox/customers/data/customers.ts';
import { saveInList } from '@/contexts/History/HistoryProvider';
import { setIdProtocolDetails } from '@/contexts/Login/loginSession';
import { setUserDataLogin } from '@/contexts/SignUp/SignUpProvider';
import * as tradeIn from '@/contexts/SmartExchange/flowOperations';
import { addInList } from '@/contexts/WishList/WishListProvider';
import type { RootParams, ScreenName, ScreenParams, TabParams } from '@/navigation/params';
import { categoryFromAddress } from '@/routes/categoryAddress';
import { FAMILIES_ADDRESS, type FamilyNode } from '@/services/content/families';
import { getHome } from '@/services/content/home';
import { apiClient } from '@/services/http/apiClient';
import { masterDataService } from '@/services/customers/masterData';
import { getMenuCategories } from '@/services/catalogue/menuCategories';
import { getMessages } from '@/services/notifications/messages';
import { getProductsByIds } from '@/services/catalogue/products';
import { portalTokens } from '@/services/session/portalTokens';
import { getSpecsQuestion } from '@/services/tradeIn/tradeIn';
import { PAYMENTS_ID } from '@/utils/payments';

/**
 * Tabs and root stacks share one map, so a case names either kind in the same way.
 */
type Stacks = TabParams & Omit<RootParams, 'homepage'>;

/**
 * Builds the union of stacks whose `screen` param accepts this name. Stacks that don't match
 * become `never` and drop out of the union, so a screen that no stack holds gets a `stack` that no
 * string can satisfy.
 */
type StackWith<Name> = {
  /**
   * `NonNullable` is needed because a stack's own params may be optional, and `screen` can't be
   * read from a type that includes undefined. With a union of names the check runs for each name
   * separately, so a plain `RouteCase` accepts the stacks of all of them.
   */
  [Stack in keyof Stacks]: Name extends NonNullable<Stacks[Stack]>['screen'] ? Stack : never;
}[keyof Stacks];

/**
 * A function delays the lookup until the case runs, so importing this table sends no request. Code
 * that reads `params` must tell the two forms apart and await the function's result.
 */
type Params<Name extends ScreenName> = ScreenParams[Name] | (() => Promise<ScreenParams[Name]>);

/**
 * `params` may be left out only where the screen's own params admit undefined, as for `initial`.
 * For the default union of all names that holds too, so code that loops over the cases must expect
 * `params` to be absent.
 */
export type RouteCase<Name extends ScreenName = ScreenName> = {
  stack: StackWith<Name>;
  /** A text of the loaded screen; one from a back end wherever the screen loads something. */
  shows: string | RegExp;
  /** Sets the state that the previous screen of a flow would have left. */
  before?(): unknown;
} & (undefined extends ScreenParams[Name] ? { params?: Params<Name> } : { params: Params<Name> });

/** He has orders, tickets, messages and points, and a mouse in the cart. */
export const customer = customers.manyOrders;

const NOTEBOOK = '103000';
/**
 * The expected texts of `OrderResume` and `protocolServices` follow this constant, but the card
 * digits expected by `myRequestProduct` belong to this particular order and must change with it.
 */
const ORDER = 'v90000008nrvs-01';
/**
 * Passed whole to the notification screens, as a number to `FinishedFlow` and as a string to
 * `protocolDetails`.
 */
const protocol = { id: 113 };

/**
 * Each call fetches the product again. The `!` only quiets the compiler: if the catalogue lacks
 * the id, `product` is undefined and the failure surfaces later, in the screen or in
 * `viewNotebook`.
 */
const notebook = async () => ({
  productId: NOTEBOOK,
  product: (await getProductsByIds([NOTEBOOK]))[0]!,
});

async function firstFamily() {
  const [root] = (await apiClient.get<FamilyNode[]>(FAMILIES_ADDRESS)).data;
  // Skips families with a missing or empty `children`, as both give a falsy length: with lengths
  // 0, undefined and 2, the third is taken. If none qualifies, destructuring undefined throws
  // here.
  const { children, header_image } = root!.children!.find((family) => family.children?.length)!;
  return { information: children!, imageHeader: header_image };
}

/**
 * A block without items still yields an empty list, but a home page without this block throws,
 * because `find` then returns undefined.
 */
async function exclusiveCoupons() {
  const { components = [] } = await getHome();
  const { title, items = [] } = components.find((block) => block.type === 'exclusive_coupons')!;
  return { title, items };
}

const viewNotebook = async () =>
  saveInList({ productId: NOTEBOOK, data: (await notebook()).product.productName });

/** No screen logs in to the customer-service portal, whose tokens the older ticket screens need. */
function storePortalTokens() {
  // The session belongs to the same customer whose tickets the screens are expected to show.
  const token = sandbox.state.portalSessions.start(customer.email);
  return portalTokens.handleIdTokenPontiva(token, token);
}

/**
 * The two code screens are recognised by this address, so their patterns must change with it.
 */
const typeCredentials = () =>
  setUserDataLogin({ email: 'lia@exemplo.com.br', password: 'A1&bcdef' });

/** How to open each route, in the order of the test. The steps of a flow build on each other. */
export const routeCases: { [Name in ScreenName]: RouteCase<Name> } = {
  initial: { stack: 'home', shows: 'Notebooks' },
  about: { stack: 'home', shows: '1. Quem somos' },
  familyAbout: { stack: 'home', params: firstFamily, shows: /^Zelo 14/ },
  familyContent: {
    stack: 'home',
    params: { type: 'content_page', id: 'privacy-policy' },
    shows: '1. Quais dados guardamos',
  },
  ExclusiveCoupons: { stack: 'home', params: exclusiveCoupons, shows: 'Só no aplicativo' },
  formPage: {
    stack: 'formStack',
    params: { formId: 'clube-beta' },
    shows: 'Teste antes de todo mundo',
  },

  search: { stack: 'searchList', before: viewNotebook, shows: /^Notebook Norv Alísio/ },
  wishList: {
    stack: 'wishes',
    // The stored name "Mouse" can't match /^Mouse Gamer/, so the case passes only if the screen
    // shows a fuller name than the one saved here.
    before: () => addInList({ id: '701000', data: 'Mouse' }),
    shows: /^Mouse Gamer/,
  },
  Products: { stack: 'home', shows: 'Produtos' },
  CategoriesList: { stack: 'categories', shows: 'Notebooks' },
  ProductCategories: {
    stack: 'home',
    // The id is turned into a string for the address. The expected text accepts any plain count,
    // such as "12 resultados", but not one with a thousands separator.
    params: async () =>
      (await categoryFromAddress({ id: `${(await getMenuCategories())[0]!.id}` }))!,
    shows: /^\d+ resultados$/,
  },
  CollectionsProducts: { stack: 'home', params: { id: 2011 }, shows: /^Mouse Gamer/ },

  ProductDetailsPage: { stack: 'home', params: { productId: NOTEBOOK }, shows: 'Modelo: AL14-001' },
  TechSheet: { stack: 'home', params: notebook, shows: 'Memória RAM' },
  ProductDetailedDescription: {
    stack: 'home',
    params: notebook,
    shows: /<html lang="pt-BR">[^]*Alísio/,
  },
  ProductQuestionsShow: { stack: 'home', params: notebook, shows: 'Quanto dura a bateria?' },
  ProductEvaluation: { stack: 'home', params: notebook, shows: 'há 5 horas' },
  ProductComparisonNew: {
    stack: 'home',
    params: { ids: '101000-103000' },
    shows: /^Para jogos, a melhor escolha/,
  },
  CompareToProducts: { stack: 'home', params: { ids: '101000-103000' }, shows: '8 GB DDR5' },

  carrinho: { stack: 'Carrinho', shows: /^Mouse Gamer/ },
  CheckoutUserDataResume: { stack: 'checkout', shows: /^Mouse Gamer/ },
  PaymentSelect: { stack: 'checkout', shows: /^Total R\$/ },
  ConfirmOrder: { stack: 'checkout', shows: /^Mouse Gamer/ },
  OrderResume: {
    stack: 'resumeStack',
    params: { orderId: ORDER, type: PAYMENTS_ID.boleto, barCode: '23790' },
    shows: `Pedido ${ORDER} concluído com sucesso!`,
  },

  myRequestsList: { stack: 'myRequests', shows: 'Status: Aguardando Pagamento' },
  myRequestProduct: {
    stack: 'myRequests',
    params: { orderId: ORDER },
    shows: 'Visa - **** **** **** 1111',
  },

  login: { stack: 'loginStack', shows: 'Não sei a minha senha' },
  signupcheckemail: { stack: 'loginStack', shows: 'Seja bem-vindo!' },
  signupsetpassword: { stack: 'loginStack', before: typeCredentials, shows: 'Cadastrar senha' },
  signupsetcode: { stack: 'loginStack', before: typeCredentials, shows: /lia@exemplo/ },
  signup: {
    stack: 'loginStack',
    params: {
      data: {
        firstName: 'Lia',
        lastName: 'Rocha',
        document: newcomer.cpf,
        birthDate: newcomer.birthDate,
      },
    },
    shows: 'Finalize seu Cadastro',
  },
  signupcpf: { stack: 'loginStack', shows: 'Junte-se a nós e comece sua jornada' },
  recoverpassword: { stack: 'loginStack', shows: 'Não lembra a sua senha?' },
  setpasswordrecover: { stack: 'loginStack', before: typeCredentials, shows: 'Criar nova senha' },
  confirmcoderecoverpassword: {
    stack: 'loginStack',
    before: typeCredentials,
    shows: /lia@exemplo/,
  },
  menu: { stack: 'menu', shows: /^Seus pontos: [1-9]/ },
  personalData: { stack: 'user', shows: customer.record.document },
  personalDataForm: { stack: 'user', shows: 'Teixeira' },
  ageVerification: { stack: 'user', shows: 'Conta de Bruno Teixeira' },
  'user-adresses': { stack: 'user', shows: /Rua XV de Novembro, 270/ },
  'user-add-adresses': { stack: 'user', shows: 'Salvar Endereço' },
  'user-edit-adresses': {
    stack: 'user',
    // Takes the first address returned, so the expected street depends on the order of the
    // customer's addresses.
    params: async () => ({
      ad: (await masterDataService.getAllAddressesByEmail(customer.email))[0]!,
    }),
    shows: 'Rua XV de Novembro',
  },
  webview: {
    stack: 'user',
    params: { url: 'https://exemplo.com.br/' },
    shows: 'https://exemplo.com.br/',
  },
  norvClub: { stack: 'norvclubStack', shows: /499 pontos/ },

  CustomerService: { stack: 'home', shows: 'Ajuda para comprar' },
  CustomerServiceMenu: { stack: 'home', shows: 'Já comprei e preciso de ajuda' },
  NewProtocol: { stack: 'home', shows: 'Selecione um pedido' },
  Protocols: { stack: 'home', shows: 'Encontramos 10 protocolos de atendimento' },
  ProtocolFailure: { stack: 'home', shows: /Por favor, tente novamente/ },
  FinishedFlow: { stack: 'home', params: { protocol: protocol.id }, shows: 'Protocolo aberto' },
  ProtocolDetails: { stack: 'notificationsStack', params: { protocol }, shows: 'postagem.pdf' },
  ProtocolChat: {
    stack: 'notificationsStack',
    params: { protocol },
    shows: 'Sim, com e sem o carregador.',
  },
  MyRequestsScreen: { stack: 'home', shows: /v90000012nrvs-01/ },
  myCareProtocols: { stack: 'user', before: storePortalTokens, shows: 'Aguardando sua Resposta' },
  protocolDetails: {
    stack: 'user',
    // This screen gets its protocol through the login session instead of params, as a string: 113
    // becomes "113".
    before: () => setIdProtocolDetails(String(protocol.id)),
    shows: 'Sim, com e sem o carregador.',
  },
  ChatDetail: { stack: 'chatStack', shows: 'Efetuei uma compra' },
  atendimentoAoCliente: { stack: 'resumeStack', shows: 'Abra uma Solicitação' },
  chat: { stack: 'resumeStack', shows: /Como podemos ajudá-lo/ },
  protocolServices: { stack: 'resumeStack', params: { orderId: ORDER }, shows: ORDER },

  Notifications: { stack: 'notificationsStack', shows: /Aguardando a confirmação do pagamento/ },
  Messages: { stack: 'messagesStack', shows: 'Semana do Notebook' },
  MessagesDetails: {
    stack: 'messagesStack',
    // Opens whichever message comes first in the answer; another one ahead of it would break the
    // expected title.
    params: async () => ({ message: (await getMessages(customer.email))[0]! }),
    shows: 'Semana do Notebook',
  },

  smartExchangeInstructions: { stack: 'exchangeStack', shows: 'Iniciar Troca Inteligente' },
  smartExchangePage: { stack: 'exchangeStack', before: tradeIn.startFlow, shows: 'Notebook' },
  selectionPage: {
    stack: 'exchangeStack',
    // Reads the question without advancing the flow. After `startFlow`, only the next three cases
    // call `nextStep`, once each, so moving or adding one shifts the step that the later screens
    // find.
    params: async () => ({ questionIndex: 0, options: (await getSpecsQuestion())!.respuestas }),
    shows: 'Tablet',
  },
  conditionsPage: {
    stack: 'exchangeStack',
    before: tradeIn.nextStep,
    shows: 'Liga e funciona',
  },
  photosPage: { stack: 'exchangeStack', before: tradeIn.nextStep, shows: 'Capturar foto' },
  personalDataPage: {
    stack: 'exchangeStack',
    before: tradeIn.nextStep,
    shows: 'Finalizar a venda',
  },
  successPage: { stack: 'exchangeStack', params: { operationNumber: '4021' }, shows: '4021' },

  'render-test-component': { stack: 'testComponentStack', shows: 'Oferta exclusiva!' },
};
