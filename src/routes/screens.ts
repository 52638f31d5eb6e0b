import type { ComponentType } from 'react';
import { categoryFromAddress, categoryToAddress } from './categoryAddress';
import { productFromAddress, productToAddress } from './productAddress';
import type { ScreenName, ScreenParams, ScreenProps } from '@/navigation/params';
import { HomePage } from '@/components/Pages/HomePage/HomePage';

type RequiredKeys<Params> = undefined extends Params
  ? never
  : { [Key in keyof Params]-?: undefined extends Params[Key] ? never : Key }[keyof Params];

/** The compiler demands `requires` of every screen that has a required parameter. */
type Requires<Keys> = [Keys] extends [never] ? { requires?: never } : { requires: Keys[] };

type Row<Name extends ScreenName> = Requires<RequiredKeys<ScreenParams[Name]>> & {
  /** The title of the browser tab, and of the header unless the screen sets its own. */
  title: string;
  /** For a screen that is part of the first load. */
  screen?: ComponentType;
  /** Imports the screen when it is first opened. Without it, a placeholder says "Em breve". */
  load?: () => Promise<ComponentType<ScreenProps<Name>>>;
  /** Shows `LoginNeeded` instead. Leave it out if the screen has its own view for guests. */
  needsLogin?: true;
  /** Opens instead when a parameter in `requires` is missing. Default: the screen below. */
  fallback?: ScreenName;
  /** For a screen that requires a record: the ids that stand for it in the browser address. */
  toAddress?(params: Partial<ScreenParams[Name]>): Record<string, unknown>;
  /** Loads the parameters from those ids. Undefined or a rejection leads to the fallback. */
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
 * The route table: the screen behind each route name, in every stack that has the route. RouteGate
 * enforces `requires` and `needsLogin`. Browser addresses are listed in browser/linking.ts.
 */
export const screens: { [Name in ScreenName]: Row<Name> } = {
  // Home and contents
  initial: { title: 'Início', screen: HomePage },
  about: {
    title: 'Sobre a Norv',
    load: async () => (await import('@/components/Pages/Content/About/AboutPage')).AboutPage,
  },
  familyAbout: {
    title: 'Sobre a Norv',
    requires: ['information'],
    load: async () =>
      (await import('@/components/Pages/Content/About/FamilyAboutPage')).FamilyAboutPage,
  },
  familyContent: {
    title: 'Norv',
    requires: ['type', 'id'],
    load: async () =>
      (await import('@/components/Pages/Content/FamilyContent/FamilyContent')).FamilyContent,
  },
  ExclusiveCoupons: {
    title: 'Cupons exclusivos',
    requires: ['items'],
    load: async () =>
      (await import('@/components/Pages/ExclusiveCoupons/ExclusiveCouponsPage')).ExclusiveCoupons,
  },
  formPage: {
    title: 'Formulário',
    requires: ['formId'],
    load: async () => (await import('@/components/Pages/FormPage/FormPage')).Form,
  },

  // Catalogue
  search: {
    title: 'Pesquisa',
    load: async () =>
      (await import('@/components/Pages/SearchListPage/SearchListPage')).SearchListPage,
  },
  wishList: {
    title: 'Favoritos',
    load: async () => (await import('@/components/Pages/WishListPage/WishListPage')).WishListPage,
  },
  Products: {
    title: 'Produtos',
    load: async () => (await import('@/components/Pages/ProductsPage/ProductsPage')).ProductsPage,
  },
  CategoriesList: {
    title: 'Categorias',
    load: async () =>
      (await import('@/components/Pages/CategoriesListPage/CategoriesListPage')).CategoriesListPage,
  },
  ProductCategories: {
    title: 'Produtos',
    requires: ['item'],
    fallback: 'CategoriesList',
    toAddress: categoryToAddress,
    fromAddress: categoryFromAddress,
    load: async () =>
      (await import('@/components/Pages/CategoriesPage/CategoriesPage')).CategoriesPage,
  },
  CollectionsProducts: {
    title: 'Produtos',
    requires: ['id'],
    load: async () =>
      (await import('@/components/Pages/CollectionsPage/CollectionsPage')).CollectionsPage,
  },

  // Product
  ProductDetailsPage: {
    title: 'Produto',
    requires: ['productId'],
    load: async () =>
      (await import('@/components/Pages/ProductDetails/ProductDetailsPage')).ProductDetailsPage,
  },
  TechSheet: {
    title: 'Ficha técnica',
    requires: ['product'],
    toAddress: productToAddress,
    fromAddress: productFromAddress,
    load: async () =>
      (await import('@/components/Pages/ProductInfo/TechSheet/TechSheetPage')).TechSheetPage,
  },
  ProductDetailedDescription: {
    title: 'Sobre o produto',
    requires: ['product'],
    toAddress: productToAddress,
    fromAddress: productFromAddress,
    load: async () =>
      (await import('@/components/Pages/ProductInfo/Description/ProductDetailedDescription'))
        .ProductDetailedDescription,
  },
  ProductQuestionsShow: {
    title: 'Perguntas e respostas',
    requires: ['productId', 'product'],
    fromAddress: productFromAddress,
    load: async () =>
      (await import('@/components/Pages/ProductInfo/Questions/ProductQuestionsShow'))
        .ProductQuestionsShow,
  },
  ProductEvaluation: {
    title: 'Avaliações',
    requires: ['product'],
    // The review form has no address: it opens from a delivered order.
    toAddress: productToAddress,
    fromAddress: productFromAddress,
    load: async () =>
      (await import('@/components/Pages/Reviews/ProductEvaluation')).ProductEvaluation,
  },
  ProductComparisonNew: {
    title: 'Comparação de produtos',
    load: async () =>
      (await import('@/components/Pages/Comparison/Smart/ProductComparisonNew'))
        .ProductComparisonNew,
  },
  CompareToProducts: {
    title: 'Comparação de produtos',
    load: async () =>
      (await import('@/components/Pages/Comparison/Attributes/CompareToProductsPage'))
        .CompareToProductsPage,
  },

  // Cart and checkout
  carrinho: {
    title: 'Carrinho',
    load: async () => (await import('@/components/Pages/Cart/Cart')).Cart,
  },
  CheckoutUserDataResume: {
    title: 'Carrinho',
    load: async () => (await import('@/components/Pages/Cart/CheckoutCart')).CheckoutCart,
  },
  PaymentSelect: {
    title: 'Pagamento',
    load: async () =>
      (await import('@/components/Pages/CheckoutPaymentPage/CheckoutPaymentPage'))
        .CheckoutPaymentPage,
  },
  ConfirmOrder: {
    title: 'Confirmação',
    load: async () => (await import('@/components/Pages/ConfirmOrder/ConfirmOrder')).ConfirmOrder,
  },
  OrderResume: {
    title: 'Finalização Compra',
    load: async () =>
      (await import('@/components/Pages/OrderResume/OrderResumePage')).OrderResumePage,
  },

  // Orders
  myRequestsList: {
    title: 'Meus pedidos',
    load: async () =>
      (await import('@/components/Pages/Orders/List/MyRequestsPage')).MyRequestsPage,
  },
  myRequestProduct: {
    title: 'Detalhes do pedido',
    requires: ['orderId'],
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/Orders/Details/MyRequestsProductPage'))
        .MyRequestsProductPage,
  },

  // Account
  login: {
    title: 'Identificação',
    load: async () => (await import('@/components/Pages/LoginPage/LoginPage')).LoginPage,
  },
  signupcheckemail: {
    title: 'Cadastrar',
    load: async () =>
      (await import('@/components/Pages/SignUp/Legacy/SignUpCheckEmailPage')).SignUpCheckEmailPage,
  },
  signupsetpassword: {
    title: 'Cadastrar',
    load: async () =>
      (await import('@/components/Pages/SignUp/Legacy/SignUpSetPasswordPage'))
        .SignUpSetPasswordPage,
  },
  signupsetcode: {
    title: 'Confirmação',
    load: async () =>
      (await import('@/components/Pages/SignUp/SignUpSetCodePage')).SignUpSetCodePage,
  },
  signup: {
    title: 'Cadastrar',
    requires: ['data'],
    load: async () => (await import('@/components/Pages/SignUp/Account/SignUpPage')).SignUpPage,
  },
  signupcpf: {
    title: 'Cadastrar',
    load: async () =>
      (await import('@/components/Pages/SignUp/Cpf/SignUpCheckCPFPage')).SignUpCheckCPFPage,
  },
  recoverpassword: {
    title: 'Não sei a minha senha',
    load: async () =>
      (await import('@/components/Pages/PasswordRecovery/RecoverPassword')).RecoverPassword,
  },
  setpasswordrecover: {
    title: 'Nova senha',
    load: async () =>
      (await import('@/components/Pages/PasswordRecovery/SetPasswordRecover')).SetPasswordRecover,
  },
  confirmcoderecoverpassword: {
    title: 'Verificar e-mail',
    load: async () =>
      (await import('@/components/Pages/PasswordRecovery/ConfirmCodeRecoverPassword'))
        .ConfirmCodeRecoverPassword,
  },
  menu: {
    title: 'Menu',
    load: async () => (await import('@/components/Pages/Menu/MenuPage')).MenuPage,
  },
  personalData: {
    title: 'Dados pessoais',
    load: async () =>
      (await import('@/components/Pages/Profile/PersonalData/PersonalDataViewPage'))
        .PersonalDataViewPage,
  },
  personalDataForm: {
    title: 'Editar dados pessoais',
    load: async () =>
      (await import('@/components/Pages/Profile/PersonalDataForm/PersonalDataFormPage'))
        .PersonalDataFormPage,
  },
  ageVerification: {
    title: 'Confirmar dados',
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/AgeVerification/AgeVerificationPage')).AgeVerificationPage,
  },
  'user-adresses': {
    title: 'Endereços',
    load: async () =>
      (await import('@/components/Pages/Profile/Addresses/UserAddressesPage')).UserAddressesPage,
  },
  'user-add-adresses': {
    title: 'Endereço',
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/Profile/Addresses/UserAddressForm')).UserAddAdresses,
  },
  'user-edit-adresses': {
    title: 'Editar Endereço',
    requires: ['ad'],
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/Profile/Addresses/UserAddressForm')).UserEditAdress,
  },
  webview: {
    title: 'Norv',
    load: async () => (await import('@/components/Pages/WebViePage/WebViePage')).WebViePage,
  },
  norvClub: {
    title: 'NorvClub',
    load: async () => (await import('@/components/Pages/NorvClub/NorvClubPage')).NorvClubPage,
  },

  // Customer service
  CustomerService: {
    title: 'Atendimento ao Cliente',
    load: async () =>
      (await import('@/components/Pages/Tickets/CustomerService/CustomerService')).CustomerService,
  },
  CustomerServiceMenu: {
    title: 'Atendimento ao Cliente',
    load: async () =>
      (await import('@/components/Pages/Tickets/CustomerService/CustomerServiceMenu'))
        .CustomerServiceMenu,
  },
  NewProtocol: {
    title: 'Novo protocolo',
    needsLogin: true,
    load: async () => (await import('@/components/Pages/Tickets/New/NewProtocol')).NewProtocol,
  },
  Protocols: {
    title: 'Todos os protocolos',
    needsLogin: true,
    load: async () => (await import('@/components/Pages/Tickets/List/Protocols')).Protocols,
  },
  ProtocolFailure: {
    title: 'Protocolos',
    load: async () =>
      (await import('@/components/Pages/Tickets/Outcome/ProtocolFailure')).ProtocolFailure,
  },
  FinishedFlow: {
    title: 'Protocolo',
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/Tickets/Outcome/FinishedFlow')).FinishedFlow,
  },
  ProtocolDetails: {
    title: 'Detalhes do protocolo',
    requires: ['protocol'],
    needsLogin: true,
    ...ticketAddress,
    load: async () =>
      (await import('@/components/Pages/Tickets/Details/ProtocolDetails')).ProtocolDetails,
  },
  ProtocolChat: {
    title: 'Mensagens do protocolo',
    requires: ['protocol'],
    needsLogin: true,
    ...ticketAddress,
    load: async () => (await import('@/components/Pages/Tickets/Messages/Chat')).Chat,
  },
  MyRequestsScreen: {
    title: 'Selecionar pedido',
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/Tickets/OrderPicker/MyRequestsScreen')).MyRequestsScreen,
  },
  myCareProtocols: {
    title: 'Meus protocolos',
    load: async () =>
      (await import('@/components/Pages/AccountTickets/List/MyCareProtocolsPage'))
        .MyCareProtocolsPage,
  },
  protocolDetails: {
    title: 'Detalhes do protocolo',
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/AccountTickets/Details/ProtocolDetailsPage'))
        .ProtocolDetailsPage,
  },
  ChatDetail: {
    title: 'Atendimento',
    load: async () => (await import('@/components/Pages/Chat/ChatDetailPage')).ChatDetailPage,
  },
  atendimentoAoCliente: {
    title: 'Atendimento',
    load: async () =>
      (await import('@/components/Pages/AccountTickets/Portal/AtendimentoAoCliente'))
        .AtendimentoAoCliente,
  },
  chat: {
    title: 'Chat Norv Ziva',
    load: async () => (await import('@/components/Pages/PortalChat/ChatContact')).ChatContact,
  },
  protocolServices: {
    title: 'Novo protocolo',
    load: async () =>
      (await import('@/components/Pages/AccountTickets/Portal/ProtocolServicesPage'))
        .ProtocolServicesPage,
  },

  // Notifications and messages
  Notifications: {
    title: 'Notificações',
    load: async () =>
      (await import('@/components/Pages/Notifications/NotificationsPage')).NotificationsPage,
  },
  Messages: {
    title: 'Mensagens',
    needsLogin: true,
    load: async () => (await import('@/components/Pages/Messages/MessagesPage')).MessagesPage,
  },
  MessagesDetails: {
    title: 'Mensagens',
    requires: ['message'],
    needsLogin: true,
    load: async () =>
      (await import('@/components/Pages/Messages/MessageDetailsPage')).MessageDetailsPage,
  },

  // Trade-in
  smartExchangeInstructions: {
    title: 'Troca Inteligente',
    load: async () =>
      (await import('@/components/Pages/SmartExchange/Instructions/ExchangeInstructions'))
        .ExchangeInstructions,
  },
  smartExchangePage: {
    title: 'Troca Inteligente',
    load: async () =>
      (await import('@/components/Pages/SmartExchange/Specification/SpecificationPage'))
        .SmartExchange,
  },
  selectionPage: {
    title: 'Selecionar',
    requires: ['questionIndex', 'options'],
    load: async () =>
      (await import('@/components/Pages/SmartExchange/Specification/SelectionPage')).SelectionPage,
  },
  conditionsPage: {
    title: 'Troca Inteligente',
    load: async () =>
      (await import('@/components/Pages/SmartExchange/Conditions/ConditionsPage')).ConditionsPage,
  },
  photosPage: {
    title: 'Troca Inteligente',
    load: async () =>
      (await import('@/components/Pages/SmartExchange/Photos/PhotosPage')).PhotosPage,
  },
  personalDataPage: {
    title: 'Troca Inteligente',
    load: async () =>
      (await import('@/components/Pages/SmartExchange/PersonalData/PersonalDataPage'))
        .PersonalDataPage,
  },
  successPage: {
    title: 'Troca Inteligente',
    load: async () => (await import('@/components/Pages/SmartExchange/SuccessPage')).SuccessPage,
  },

  'render-test-component': {
    title: 'Componentes',
    load: async () =>
      (await import('@/components/Pages/Content/RenderTestComponent/RenderTestComponent'))
        .RenderTestComponent,
  },
};
