import type { ComponentType } from 'react';
import type { ScreenName, ScreenProps } from '@/navigation/params';

/** Every screen except the home, which is part of the first load. */
export type LazyScreenName = Exclude<ScreenName, 'initial'>;

/**
 * The import of each screen. This table is itself loaded on demand: in a browser every `import()`
 * compiles to the list of its chunks' file names, over 10 KB gzip in all.
 */
export const screenLoaders: {
  [Name in LazyScreenName]: () => Promise<ComponentType<ScreenProps<Name>>>;
} = {
  // Home and contents
  about: async () => (await import('@/components/Pages/Content/About/AboutPage')).AboutPage,
  familyAbout: async () =>
    (await import('@/components/Pages/Content/About/FamilyAboutPage')).FamilyAboutPage,
  familyContent: async () =>
    (await import('@/components/Pages/Content/FamilyContent/FamilyContent')).FamilyContent,
  ExclusiveCoupons: async () =>
    (await import('@/components/Pages/ExclusiveCoupons/ExclusiveCouponsPage')).ExclusiveCoupons,
  formPage: async () => (await import('@/components/Pages/FormPage/FormPage')).Form,

  // Catalogue
  search: async () =>
    (await import('@/components/Pages/SearchListPage/SearchListPage')).SearchListPage,
  wishList: async () => (await import('@/components/Pages/WishListPage/WishListPage')).WishListPage,
  Products: async () => (await import('@/components/Pages/ProductsPage/ProductsPage')).ProductsPage,
  CategoriesList: async () =>
    (await import('@/components/Pages/CategoriesListPage/CategoriesListPage')).CategoriesListPage,
  ProductCategories: async () =>
    (await import('@/components/Pages/CategoriesPage/CategoriesPage')).CategoriesPage,
  CollectionsProducts: async () =>
    (await import('@/components/Pages/CollectionsPage/CollectionsPage')).CollectionsPage,

  // Product
  ProductDetailsPage: async () =>
    (await import('@/components/Pages/ProductDetails/ProductDetailsPage')).ProductDetailsPage,
  TechSheet: async () =>
    (await import('@/components/Pages/ProductInfo/TechSheet/TechSheetPage')).TechSheetPage,
  ProductDetailedDescription: async () =>
    (await import('@/components/Pages/ProductInfo/Description/ProductDetailedDescription'))
      .ProductDetailedDescription,
  ProductQuestionsShow: async () =>
    (await import('@/components/Pages/ProductInfo/Questions/ProductQuestionsShow'))
      .ProductQuestionsShow,
  ProductEvaluation: async () =>
    (await import('@/components/Pages/Reviews/ProductEvaluation')).ProductEvaluation,
  ProductComparisonNew: async () =>
    (await import('@/components/Pages/Comparison/Smart/ProductComparisonNew')).ProductComparisonNew,
  CompareToProducts: async () =>
    (await import('@/components/Pages/Comparison/Attributes/CompareToProductsPage'))
      .CompareToProductsPage,

  // Cart and checkout
  carrinho: async () => (await import('@/components/Pages/Cart/Cart')).Cart,
  CheckoutUserDataResume: async () =>
    (await import('@/components/Pages/Cart/CheckoutCart')).CheckoutCart,
  PaymentSelect: async () =>
    (await import('@/components/Pages/CheckoutPaymentPage/CheckoutPaymentPage'))
      .CheckoutPaymentPage,
  ConfirmOrder: async () =>
    (await import('@/components/Pages/ConfirmOrder/ConfirmOrder')).ConfirmOrder,
  OrderResume: async () =>
    (await import('@/components/Pages/OrderResume/OrderResumePage')).OrderResumePage,

  // Orders
  myRequestsList: async () =>
    (await import('@/components/Pages/Orders/List/MyRequestsPage')).MyRequestsPage,
  myRequestProduct: async () =>
    (await import('@/components/Pages/Orders/Details/MyRequestsProductPage')).MyRequestsProductPage,

  // Account
  login: async () => (await import('@/components/Pages/LoginPage/LoginPage')).LoginPage,
  signupcheckemail: async () =>
    (await import('@/components/Pages/SignUp/Legacy/SignUpCheckEmailPage')).SignUpCheckEmailPage,
  signupsetpassword: async () =>
    (await import('@/components/Pages/SignUp/Legacy/SignUpSetPasswordPage')).SignUpSetPasswordPage,
  signupsetcode: async () =>
    (await import('@/components/Pages/SignUp/SignUpSetCodePage')).SignUpSetCodePage,
  signup: async () => (await import('@/components/Pages/SignUp/Account/SignUpPage')).SignUpPage,
  signupcpf: async () =>
    (await import('@/components/Pages/SignUp/Cpf/SignUpCheckCPFPage')).SignUpCheckCPFPage,
  recoverpassword: async () =>
    (await import('@/components/Pages/PasswordRecovery/RecoverPassword')).RecoverPassword,
  setpasswordrecover: async () =>
    (await import('@/components/Pages/PasswordRecovery/SetPasswordRecover')).SetPasswordRecover,
  confirmcoderecoverpassword: async () =>
    (await import('@/components/Pages/PasswordRecovery/ConfirmCodeRecoverPassword'))
      .ConfirmCodeRecoverPassword,
  menu: async () => (await import('@/components/Pages/Menu/MenuPage')).MenuPage,
  personalData: async () =>
    (await import('@/components/Pages/Profile/PersonalData/PersonalDataViewPage'))
      .PersonalDataViewPage,
  personalDataForm: async () =>
    (await import('@/components/Pages/Profile/PersonalDataForm/PersonalDataFormPage'))
      .PersonalDataFormPage,
  ageVerification: async () =>
    (await import('@/components/Pages/AgeVerification/AgeVerificationPage')).AgeVerificationPage,
  'user-adresses': async () =>
    (await import('@/components/Pages/Profile/Addresses/UserAddressesPage')).UserAddressesPage,
  'user-add-adresses': async () =>
    (await import('@/components/Pages/Profile/Addresses/UserAddressForm')).UserAddAdresses,
  'user-edit-adresses': async () =>
    (await import('@/components/Pages/Profile/Addresses/UserAddressForm')).UserEditAdress,
  webview: async () => (await import('@/components/Pages/WebViePage/WebViePage')).WebViePage,
  norvClub: async () => (await import('@/components/Pages/NorvClub/NorvClubPage')).NorvClubPage,

  // Customer service
  CustomerService: async () =>
    (await import('@/components/Pages/Tickets/CustomerService/CustomerService')).CustomerService,
  CustomerServiceMenu: async () =>
    (await import('@/components/Pages/Tickets/CustomerService/CustomerServiceMenu'))
      .CustomerServiceMenu,
  NewProtocol: async () => (await import('@/components/Pages/Tickets/New/NewProtocol')).NewProtocol,
  Protocols: async () => (await import('@/components/Pages/Tickets/List/Protocols')).Protocols,
  ProtocolFailure: async () =>
    (await import('@/components/Pages/Tickets/Outcome/ProtocolFailure')).ProtocolFailure,
  FinishedFlow: async () =>
    (await import('@/components/Pages/Tickets/Outcome/FinishedFlow')).FinishedFlow,
  ProtocolDetails: async () =>
    (await import('@/components/Pages/Tickets/Details/ProtocolDetails')).ProtocolDetails,
  ProtocolChat: async () => (await import('@/components/Pages/Tickets/Messages/Chat')).Chat,
  MyRequestsScreen: async () =>
    (await import('@/components/Pages/Tickets/OrderPicker/MyRequestsScreen')).MyRequestsScreen,
  myCareProtocols: async () =>
    (await import('@/components/Pages/AccountTickets/List/MyCareProtocolsPage'))
      .MyCareProtocolsPage,
  protocolDetails: async () =>
    (await import('@/components/Pages/AccountTickets/Details/ProtocolDetailsPage'))
      .ProtocolDetailsPage,
  ChatDetail: async () => (await import('@/components/Pages/Chat/ChatDetailPage')).ChatDetailPage,
  atendimentoAoCliente: async () =>
    (await import('@/components/Pages/AccountTickets/Portal/AtendimentoAoCliente'))
      .AtendimentoAoCliente,
  chat: async () => (await import('@/components/Pages/PortalChat/ChatContact')).ChatContact,
  protocolServices: async () =>
    (await import('@/components/Pages/AccountTickets/Portal/ProtocolServicesPage'))
      .ProtocolServicesPage,

  // Notifications and messages
  Notifications: async () =>
    (await import('@/components/Pages/Notifications/NotificationsPage')).NotificationsPage,
  Messages: async () => (await import('@/components/Pages/Messages/MessagesPage')).MessagesPage,
  MessagesDetails: async () =>
    (await import('@/components/Pages/Messages/MessageDetailsPage')).MessageDetailsPage,

  // Trade-in
  smartExchangeInstructions: async () =>
    (await import('@/components/Pages/SmartExchange/Instructions/ExchangeInstructions'))
      .ExchangeInstructions,
  smartExchangePage: async () =>
    (await import('@/components/Pages/SmartExchange/Specification/SpecificationPage'))
      .SmartExchange,
  selectionPage: async () =>
    (await import('@/components/Pages/SmartExchange/Specification/SelectionPage')).SelectionPage,
  conditionsPage: async () =>
    (await import('@/components/Pages/SmartExchange/Conditions/ConditionsPage')).ConditionsPage,
  photosPage: async () =>
    (await import('@/components/Pages/SmartExchange/Photos/PhotosPage')).PhotosPage,
  personalDataPage: async () =>
    (await import('@/components/Pages/SmartExchange/PersonalData/PersonalDataPage'))
      .PersonalDataPage,
  successPage: async () =>
    (await import('@/components/Pages/SmartExchange/SuccessPage')).SuccessPage,
  'render-test-component': async () =>
    (await import('@/components/Pages/Content/RenderTestComponent/RenderTestComponent'))
      .RenderTestComponent,
};
