import type { ComponentType } from 'react';
import type { ScreenName, ScreenProps } from '@/navigation/params';
import { HomePage } from '@/components/Pages/HomePage/HomePage';

interface Row<Name extends ScreenName> {
  /** Names the browser's tab, and the header where a screen gives it no title of its own. */
  title: string;
  /** The screen itself, where it belongs to the app's first load. */
  screen?: ComponentType;
  /** Fetches the screen when it is first opened. Without it a plain page says "Em breve". */
  load?: () => Promise<ComponentType<ScreenProps<Name>>>;
}

/**
 * Which screen stands behind each route, in every stack that has the route. A row with its screen:
 * `TechSheet: { title: '…', load: async () => (await import('@/components/Pages/…')).TechSheetPage }`
 */
export const screens: { [Name in ScreenName]: Row<Name> } = {
  // Home and contents
  initial: { title: 'Início', screen: HomePage },
  about: { title: 'Sobre a Norv' },
  familyAbout: { title: 'Sobre a Norv' },
  familyContent: { title: 'Norv' },
  ExclusiveCoupons: { title: 'Cupons exclusivos' },
  formPage: { title: 'Formulário' },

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
    load: async () =>
      (await import('@/components/Pages/CategoriesPage/CategoriesPage')).CategoriesPage,
  },
  CollectionsProducts: {
    title: 'Produtos',
    load: async () =>
      (await import('@/components/Pages/CollectionsPage/CollectionsPage')).CollectionsPage,
  },

  // Product
  ProductDetailsPage: {
    title: 'Produto',
    load: async () =>
      (await import('@/components/Pages/ProductDetails/ProductDetailsPage')).ProductDetailsPage,
  },
  TechSheet: { title: 'Ficha técnica' },
  ProductDetailedDescription: { title: 'Sobre o produto' },
  ProductQuestionsShow: { title: 'Perguntas e respostas' },
  ProductEvaluation: { title: 'Avaliações' },
  ProductComparisonNew: { title: 'Comparação de produtos' },
  CompareToProducts: { title: 'Comparação de produtos' },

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
  OrderResume: { title: 'Finalização Compra' },

  // Orders
  myRequestsList: { title: 'Meus pedidos' },
  myRequestProduct: { title: 'Detalhes do pedido' },

  // Account
  login: {
    title: 'Identificação',
    load: async () => (await import('@/components/Pages/LoginPage/LoginPage')).LoginPage,
  },
  signupcheckemail: { title: 'Cadastrar' },
  signupsetpassword: { title: 'Cadastrar' },
  signupsetcode: { title: 'Confirmação' },
  signup: { title: 'Cadastrar' },
  signupcpf: { title: 'Cadastrar' },
  recoverpassword: { title: 'Não sei a minha senha' },
  setpasswordrecover: { title: 'Nova senha' },
  confirmcoderecoverpassword: { title: 'Verificar e-mail' },
  menu: { title: 'Menu' },
  personalData: { title: 'Dados pessoais' },
  personalDataForm: { title: 'Editar dados pessoais' },
  ageVerification: { title: 'Confirmar dados' },
  'user-adresses': { title: 'Endereços' },
  'user-add-adresses': { title: 'Endereço' },
  'user-edit-adresses': { title: 'Editar Endereço' },
  webview: {
    title: 'Norv',
    load: async () => (await import('@/components/Pages/WebViePage/WebViePage')).WebViePage,
  },
  norvClub: { title: 'NorvClub' },

  // Customer service
  CustomerService: { title: 'Atendimento ao Cliente' },
  CustomerServiceMenu: { title: 'Atendimento ao Cliente' },
  NewProtocol: { title: 'Novo protocolo' },
  Protocols: { title: 'Todos os protocolos' },
  ProtocolFailure: { title: 'Protocolos' },
  FinishedFlow: { title: 'Protocolo' },
  ProtocolDetails: { title: 'Detalhes do protocolo' },
  ProtocolChat: { title: 'Mensagens do protocolo' },
  MyRequestsScreen: { title: 'Selecionar pedido' },
  myCareProtocols: { title: 'Meus protocolos' },
  protocolDetails: { title: 'Detalhes do protocolo' },
  ChatDetail: { title: 'Atendimento' },
  atendimentoAoCliente: { title: 'Atendimento' },
  chat: { title: 'Chat Norv Ziva' },
  protocolServices: { title: 'Novo protocolo' },

  // Notifications and messages
  Notifications: { title: 'Notificações' },
  Messages: { title: 'Mensagens' },
  MessagesDetails: { title: 'Mensagens' },

  // Trade-in
  smartExchangeInstructions: { title: 'Troca Inteligente' },
  smartExchangePage: { title: 'Troca Inteligente' },
  selectionPage: { title: 'Selecionar' },
  conditionsPage: { title: 'Troca Inteligente' },
  photosPage: { title: 'Troca Inteligente' },
  personalDataPage: { title: 'Troca Inteligente' },
  successPage: { title: 'Troca Inteligente' },

  'render-test-component': { title: 'Componentes' },
};
