import { categoryFromAddress, categoryToAddress } from './categoryAddress';
import { productFromAddress, productToAddress } from './productAddress';
import type { ScreenName, ScreenParams } from '@/navigation/params';

type RequiredKeys<Params> = undefined extends Params
  ? never
  : { [Key in keyof Params]-?: undefined extends Params[Key] ? never : Key }[keyof Params];

/** The compiler demands `requires` of every screen that has a required parameter. */
type Requires<Keys> = [Keys] extends [never] ? { requires?: never } : { requires: Keys[] };

type Row<Name extends ScreenName> = Requires<RequiredKeys<ScreenParams[Name]>> & {
  /** The title of the browser tab, and of the header unless the screen sets its own. */
  title: string;
  /** Shows `LoginNeeded` instead. Leave it out if the screen has its own view for guests. */
  needsLogin?: true;
  /** Opens instead when a parameter in `requires` is missing. Default: the screen below. */
  fallback?: ScreenName;
  /** For a screen that requires a record: the ids that stand for it in the browser address. */
  toAddress?(params: Partial<ScreenParams[Name]>): Record<string, unknown>;
  /** Loads the parameters from those ids. Undefined leads to the fallback, a rejection to a retry. */
  fromAddress?(ids: Record<string, string>): Promise<ScreenParams[Name] | undefined>;
};

/** A ticket's screens need only its id. */
const ticketAddress = {
  toAddress: ({ protocol, id }: Partial<ScreenParams['ProtocolDetails']>) => ({
    id: protocol?.id ?? id,
  }),
  fromAddress: async ({ id }: Record<string, string>) => (id ? { protocol: { id } } : undefined),
};

/**
 * The route table, for every stack that has the route. RouteGate enforces `requires` and
 * `needsLogin`. Each route's component is in screenLoaders.ts, its address in browser/linking.ts.
 */
export const screens: { [Name in ScreenName]: Row<Name> } = {
  // Home and contents
  initial: { title: 'Início' },
  about: { title: 'Sobre a Norv' },
  familyAbout: { title: 'Sobre a Norv', requires: ['information'] },
  familyContent: { title: 'Norv', requires: ['type', 'id'] },
  ExclusiveCoupons: { title: 'Cupons exclusivos', requires: ['items'] },
  formPage: { title: 'Formulário', requires: ['formId'] },

  // Catalogue
  search: { title: 'Pesquisa' },
  wishList: { title: 'Favoritos' },
  CategoriesList: { title: 'Categorias' },
  ProductCategories: {
    title: 'Produtos',
    requires: ['item'],
    fallback: 'CategoriesList',
    toAddress: categoryToAddress,
    fromAddress: categoryFromAddress,
  },
  CollectionsProducts: { title: 'Produtos', requires: ['id'] },

  // Product
  ProductDetailsPage: { title: 'Produto', requires: ['productId'] },
  TechSheet: {
    title: 'Ficha técnica',
    requires: ['product'],
    toAddress: productToAddress,
    fromAddress: productFromAddress,
  },
  ProductDetailedDescription: {
    title: 'Sobre o produto',
    requires: ['product'],
    toAddress: productToAddress,
    fromAddress: productFromAddress,
  },
  ProductQuestionsShow: {
    title: 'Perguntas e respostas',
    requires: ['productId', 'product'],
    fromAddress: productFromAddress,
  },
  ProductEvaluation: {
    title: 'Avaliações',
    requires: ['product'],
    // The review form has no address: it opens from a delivered order.
    toAddress: productToAddress,
    fromAddress: productFromAddress,
  },

  // Cart and checkout
  carrinho: { title: 'Carrinho' },
  CheckoutUserDataResume: { title: 'Carrinho' },
  PaymentSelect: { title: 'Pagamento' },

  // Orders
  myRequestsList: { title: 'Meus pedidos' },
  myRequestProduct: { title: 'Detalhes do pedido', requires: ['orderId'], needsLogin: true },

  // Account
  login: { title: 'Identificação' },
  signupsetcode: { title: 'Confirmação' },
  signup: { title: 'Cadastrar', requires: ['data'] },
  signupcpf: { title: 'Cadastrar' },
  recoverpassword: { title: 'Não sei a minha senha' },
  setpasswordrecover: { title: 'Nova senha' },
  confirmcoderecoverpassword: { title: 'Verificar e-mail' },
  menu: { title: 'Menu' },
  personalData: { title: 'Dados pessoais' },
  personalDataForm: { title: 'Editar dados pessoais' },
  ageVerification: { title: 'Confirmar dados', needsLogin: true },
  'user-adresses': { title: 'Endereços' },
  'user-add-adresses': { title: 'Endereço', needsLogin: true },
  'user-edit-adresses': { title: 'Editar Endereço', requires: ['ad'], needsLogin: true },
  norvClub: { title: 'NorvClub' },

  // Customer service
  CustomerService: { title: 'Atendimento ao Cliente' },
  CustomerServiceMenu: { title: 'Atendimento ao Cliente' },
  NewProtocol: { title: 'Novo protocolo', needsLogin: true },
  Protocols: { title: 'Todos os protocolos', needsLogin: true },
  ProtocolFailure: { title: 'Protocolos' },
  FinishedFlow: { title: 'Protocolo', needsLogin: true },
  ProtocolDetails: {
    title: 'Detalhes do protocolo',
    requires: ['protocol'],
    needsLogin: true,
    ...ticketAddress,
  },
  ProtocolChat: {
    title: 'Mensagens do protocolo',
    requires: ['protocol'],
    needsLogin: true,
    ...ticketAddress,
  },
  MyRequestsScreen: { title: 'Selecionar pedido', needsLogin: true },
  ChatDetail: { title: 'Atendimento' },

  // Notifications and messages
  Notifications: { title: 'Notificações' },
  Messages: { title: 'Mensagens', needsLogin: true },
  MessagesDetails: { title: 'Mensagens', requires: ['message'], needsLogin: true },

  // Trade-in
  smartExchangeInstructions: { title: 'Troca Inteligente' },
  smartExchangePage: { title: 'Troca Inteligente' },
  selectionPage: { title: 'Selecionar', requires: ['questionIndex', 'options'] },
  conditionsPage: { title: 'Troca Inteligente' },
  photosPage: { title: 'Troca Inteligente' },
  personalDataPage: { title: 'Troca Inteligente' },
  successPage: { title: 'Troca Inteligente' },

  // No control opens the screens below; see "Screens without an entrance" in docs/architecture.md.
  Products: { title: 'Produtos' },
  ProductComparisonNew: { title: 'Comparação de produtos' },
  CompareToProducts: { title: 'Comparação de produtos' },
  ConfirmOrder: { title: 'Confirmação' },
  OrderResume: { title: 'Finalização Compra' },
  signupcheckemail: { title: 'Cadastrar' },
  signupsetpassword: { title: 'Cadastrar' },
  webview: { title: 'Norv' },
  myCareProtocols: { title: 'Meus protocolos' },
  protocolDetails: { title: 'Detalhes do protocolo', needsLogin: true },
  atendimentoAoCliente: { title: 'Atendimento' },
  chat: { title: 'Chat Norv Ziva' },
  protocolServices: { title: 'Novo protocolo' },
  'render-test-component': { title: 'Componentes' },
};
