import type {
  NavigationProp,
  NavigatorScreenParams,
  ParamListBase,
  RouteProp,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { BackTarget } from './backTarget';
import type { FamilyNode } from '@/services/content/families';
import type { ExclusiveCoupon } from '@/services/content/contentBlocks';
import type { AddressRecord } from '@/services/customers/masterData';
import type { Category } from '@/services/catalogue/menuCategories';
import type { InboxMessage } from '@/services/notifications/messages';
import type { CatalogProduct } from '@/services/catalogue/products';
import type { ProtocolRecord } from '@/services/tickets/protocolRecords';
import type { TradeInAnswerOption } from '@/services/tradeIn/tradeIn';

/** A product of which only the id is certain, such as an order's item. */
export type KnownProduct = Pick<CatalogProduct, 'productId'> & Partial<CatalogProduct>;

/** Set for the screen on which a fresh login lands; the screen clears it. */
type AfterLogin = { justLoggedIn?: boolean };
/** Set by a browser address in place of the comparison list: product ids joined by "-". */
type ComparedIds = { ids?: string };
type WithBack = { back?: BackTarget };

/** The screen from which the login stack was opened. */
export type LoginStackOrigin = {
  drawerRoute: keyof RootParams;
  /** The tab, or the screen itself in a full-screen stack, which has no tabs. */
  tab: string;
  screen?: string;
  params?: object;
};

type LoginParams = { backTo?: string; back?: LoginStackOrigin; returnToLogin?: boolean };

/**
 * The parameters of every screen by route name. They are the same in every stack that has the
 * screen.
 */
export type ScreenParams = {
  // Home and contents
  initial: (AfterLogin & { backTo?: string; deletedMessage?: string }) | undefined;
  about: WithBack | undefined;
  familyAbout: WithBack & { information: FamilyNode[]; imageHeader?: string };
  familyContent: WithBack & { type: string; id: string };
  ExclusiveCoupons: { title?: string; items: ExclusiveCoupon[]; theme?: string };
  formPage: { formId: string };

  // Catalogue
  search: undefined;
  wishList: undefined;
  Products: undefined;
  CategoriesList: undefined;
  ProductCategories: {
    item: Category;
    isCategory?: boolean;
    isChildren?: boolean;
    hasChildren?: boolean;
    isContentACollection?: boolean;
    isKitLook?: boolean;
    isMoreLink?: boolean;
    isRecent?: boolean;
    availableProducts?: KnownProduct[];
    title?: string;
    categoryName?: string;
    collectionId?: string | null;
    clickLocation?: string;
    itemTimeId?: number;
  };
  CollectionsProducts: { id: string | number; title?: string; source?: string };

  // Product
  ProductDetailsPage: AfterLogin &
    WithBack & {
      productId: string | number;
      item?: { id: string | number; name: string };
      isKitLook?: boolean;
      source?: string;
    };
  TechSheet: { product: CatalogProduct };
  ProductDetailedDescription: { product: CatalogProduct };
  ProductQuestionsShow: AfterLogin & { productId: string; product: CatalogProduct };
  ProductEvaluation: AfterLogin & {
    product: KnownProduct;
    newRatingEnabled?: boolean;
    selectedTagIndex?: number | null;
  };
  ProductComparisonNew: ComparedIds | undefined;
  CompareToProducts: ComparedIds | undefined;

  // Cart and checkout
  carrinho:
    | (AfterLogin &
        WithBack & {
          orderFormId?: string;
          checkout?: string;
          utm_source?: string;
          updateTime?: number;
          isKitLook?: boolean;
        })
    | undefined;
  CheckoutUserDataResume: (AfterLogin & { orderFormId?: string; updateTime?: number }) | undefined;
  PaymentSelect: undefined;
  ConfirmOrder: undefined;
  OrderResume:
    | {
        orderId?: string;
        /** One of `PAYMENTS_ID`. */
        type?: number;
        paymentId?: string;
        transactionId?: string;
        statusUrl?: string;
        paymentKey?: string;
        code?: string;
        ameURL?: string;
        /** The boleto's page and its typeable line. */
        URL?: string;
        barCode?: string;
      }
    | undefined;

  // Orders
  myRequestsList: WithBack | undefined;
  myRequestProduct: WithBack & { orderId: string };

  // Account
  login: LoginParams | undefined;
  signupcheckemail: LoginParams | undefined;
  signupsetpassword: LoginParams | undefined;
  signupsetcode: LoginParams | undefined;
  signup: LoginParams & {
    data: { firstName: string; lastName: string; document: string; birthDate: string };
  };
  signupcpf: LoginParams | undefined;
  recoverpassword: LoginParams | undefined;
  setpasswordrecover: (LoginParams & { email?: string }) | undefined;
  confirmcoderecoverpassword: (LoginParams & { email?: string }) | undefined;
  menu: AfterLogin | undefined;
  personalData:
    | (AfterLogin &
        WithBack & {
          isCart?: boolean;
          isPayment?: boolean;
          isEditing?: boolean;
          timestamp?: number;
        })
    | undefined;
  personalDataForm:
    (WithBack & { isCart?: boolean; isPayment?: boolean; timestamp?: number }) | undefined;
  ageVerification: WithBack | undefined;
  'user-adresses': AfterLogin | undefined;
  'user-add-adresses': (WithBack & { isCart?: boolean }) | undefined;
  'user-edit-adresses': WithBack & { ad: AddressRecord; isCart?: boolean };
  webview: (WithBack & { url?: string }) | undefined;
  norvClub: (AfterLogin & WithBack) | undefined;

  // Customer service
  CustomerService: { section?: string; fromChat?: boolean } | undefined;
  CustomerServiceMenu: (WithBack & { orderId?: string }) | undefined;
  NewProtocol: (AfterLogin & { fromChat?: boolean }) | undefined;
  Protocols: undefined;
  /** `isUnknown`: the ticket may have been opened. */
  ProtocolFailure: { isUnknown?: boolean } | undefined;
  FinishedFlow: { protocol?: string | number } | undefined;
  ProtocolDetails: { protocol: ProtocolRecord; id?: string | number };
  ProtocolChat: { protocol: ProtocolRecord };
  MyRequestsScreen: { setSelectedProduct?: (orderId: string) => void } | undefined;
  myCareProtocols: WithBack | undefined;
  protocolDetails: WithBack | undefined;
  ChatDetail: undefined;
  atendimentoAoCliente: undefined;
  chat: undefined;
  /** `trackingData` is the order's status feed, newest first, with the order's `date`. */
  protocolServices:
    { orderId?: string; trackingData?: { date?: string; 0?: { State?: string } } } | undefined;

  // Notifications and messages
  Notifications: undefined;
  Messages: WithBack | undefined;
  MessagesDetails: { message: InboxMessage };

  // Trade-in
  smartExchangeInstructions: undefined;
  smartExchangePage: undefined;
  selectionPage: {
    questionIndex: number;
    options: TradeInAnswerOption[];
    title?: string;
    isBrand?: boolean;
  };
  conditionsPage: undefined;
  photosPage: undefined;
  personalDataPage: undefined;
  successPage: { operationNumber?: string } | undefined;

  'render-test-component': undefined;
};

export type ScreenName = keyof ScreenParams;

/** How a tab or a drawer route is opened: alone, or at one of its stack's screens. */
type Stack<Name extends ScreenName> = NavigatorScreenParams<Pick<ScreenParams, Name>> | undefined;

type ProductScreens =
  | 'ProductDetailsPage'
  | 'TechSheet'
  | 'ProductEvaluation'
  | 'ProductDetailedDescription'
  | 'ProductQuestionsShow';

type TicketScreens =
  | 'NewProtocol'
  | 'Protocols'
  | 'ProtocolFailure'
  | 'FinishedFlow'
  | 'ProtocolDetails'
  | 'ProtocolChat'
  | 'MyRequestsScreen';

export type TabParams = {
  home: Stack<
    | 'initial'
    | 'ProductComparisonNew'
    | TicketScreens
    | 'CustomerService'
    | 'CustomerServiceMenu'
    | 'ProductCategories'
    | 'ExclusiveCoupons'
    | 'CategoriesList'
    | 'CollectionsProducts'
    | 'Products'
    | ProductScreens
    | 'CompareToProducts'
    | 'search'
    | 'about'
    | 'familyAbout'
    | 'familyContent'
  >;
  wishes: Stack<'wishList'>;
  chatStack: Stack<'ChatDetail'>;
  notificationsStack: Stack<'Notifications' | TicketScreens>;
  menu: Stack<'menu'>;
  categories: Stack<
    'CategoriesList' | 'ProductCategories' | ProductScreens | 'ProductComparisonNew'
  >;
  Carrinho: Stack<'carrinho' | ProductScreens>;
  user: Stack<
    | 'personalData'
    | 'personalDataForm'
    | 'ageVerification'
    | 'user-adresses'
    | 'user-add-adresses'
    | 'user-edit-adresses'
    | 'myCareProtocols'
    | 'protocolDetails'
    | 'webview'
    | 'familyContent'
  >;
  myRequests: Stack<'myRequestsList' | 'myRequestProduct' | 'ProductEvaluation'>;
  resumeStack: Stack<'OrderResume' | 'atendimentoAoCliente' | 'chat' | 'protocolServices'>;
  searchList: Stack<'search'>;
  messagesStack: Stack<'Messages' | 'MessagesDetails'>;
  norvclubStack: Stack<'norvClub'>;
  formStack: Stack<'formPage'>;
  testComponentStack: Stack<'render-test-component'>;
};

export type RootParams = {
  homepage: NavigatorScreenParams<TabParams> | undefined;
  checkout: Stack<'CheckoutUserDataResume' | 'PaymentSelect' | 'ConfirmOrder' | 'familyContent'>;
  loginStack: Stack<
    | 'login'
    | 'signupcheckemail'
    | 'signupsetpassword'
    | 'signupsetcode'
    | 'signup'
    | 'signupcpf'
    | 'recoverpassword'
    | 'setpasswordrecover'
    | 'confirmcoderecoverpassword'
    | 'familyContent'
  >;
  exchangeStack: Stack<
    | 'smartExchangeInstructions'
    | 'smartExchangePage'
    | 'selectionPage'
    | 'conditionsPage'
    | 'photosPage'
    | 'personalDataPage'
    | 'successPage'
  >;
};

/** The tabs and the root routes. Their names can be navigated to from everywhere. */
export type Places = TabParams & RootParams;

export type StackName = Exclude<keyof Places, 'homepage'>;
/** The screens of a tab or of a root route. */
export type ScreenOf<Name extends StackName> = NonNullable<NonNullable<Places[Name]>['screen']>;
type StacksWith<Screen extends ScreenName> = {
  [Name in StackName]: Screen extends ScreenOf<Name> ? Name : never;
}[StackName];

/** The screens that every stack with `Screen` has. */
type Neighbours<Screen extends ScreenName> = {
  [Name in ScreenName]: [StacksWith<Screen>] extends [StacksWith<Name>] ? Name : never;
}[ScreenName];

/**
 * The navigation of a screen. `navigate` takes the names that are always there: the tabs, the root
 * routes and the screens beside `Screen`. A component that several screens share leaves `Screen`
 * out, and opens other screens through `pushOnce`.
 */
export type AppNavigation<Screen extends ScreenName = never> = {
  getParent(): AppNavigation | undefined;
  setParams(params: Partial<NonNullable<ScreenParams[Screen]>>): void;
} & ([Screen] extends [never]
  ? unknown
  : StackNavigationProp<Pick<ScreenParams, Neighbours<Screen>>>) &
  NavigationProp<Places>;

/** The navigation of any screen or navigator, for code that returns to a place read from its state. */
export type AnyNavigation = Pick<
  NavigationProp<ParamListBase>,
  'getState' | 'canGoBack' | 'goBack' | 'reset'
> & {
  getParent(): AnyNavigation | undefined;
  navigate(place: keyof Places, params?: object): void;
};

/** A screen's props: `function TechSheetPage({ route }: ScreenProps<'TechSheet'>)`. */
export interface ScreenProps<Name extends ScreenName> {
  navigation: AppNavigation<Name>;
  route: RouteProp<ScreenParams, Name>;
}

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- Declaration merging for React Navigation.
    interface RootParamList extends Places {}
  }
}
