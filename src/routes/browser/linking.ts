import { getPathFromState, type LinkingOptions } from '@react-navigation/native';
import { linkingConfig } from '../linkingConfig';
import { isPlainId, readLink } from '../readLink';
import { screens } from '../screens';
import type { RootParams, ScreenName } from '@/navigation/params';

const { home, Carrinho } = linkingConfig.config.screens.homepage.screens;

const product = {
  ProductDetailsPage: 'produto/:productId',
  ProductEvaluation: 'produto/:productId/avaliacoes',
  TechSheet: 'produto/:productId/ficha-tecnica',
  ProductDetailedDescription: 'produto/:productId/descricao',
  ProductQuestionsShow: 'produto/:productId/perguntas',
};
const content = { familyContent: 'pagina/:type/:id' };
const tickets = {
  Protocols: 'protocolos',
  NewProtocol: 'protocolos/novo',
  ProtocolDetails: 'protocolos/:id',
  ProtocolChat: 'protocolos/:id/mensagens',
};

/**
 * The browser address of each screen, per stack. List a screen only if it can open from its address
 * alone: its parameters are the plain ids in the pattern, or its row in screens.ts has
 * `fromAddress`. A screen that is not listed shows the address of the screen below it, so a reload
 * returns there. Anyone can type an address: declare `needsLogin` in screens.ts.
 */
const config: NonNullable<LinkingOptions<RootParams>['config']> = {
  screens: {
    homepage: {
      path: '',
      screens: {
        home: {
          path: '',
          initialRouteName: 'initial',
          screens: {
            initial: '',
            ...content,
            ...tickets,
            ...product,
            ProductDetailsPage: {
              path: product.ProductDetailsPage,
              alias: [home.screens.ProductDetailsPage],
            },
            CategoriesList: 'categorias',
            ProductCategories: 'categoria/:id',
            CollectionsProducts: 'colecao/:id',
            ProductComparisonNew: 'comparar/:ids',
            CompareToProducts: 'comparar/:ids/atributos',
            search: 'busca',
            about: 'sobre',
            CustomerServiceMenu: 'ajuda',
            CustomerService: 'ajuda/temas',
          },
        },
        wishes: { path: 'favoritos', screens: { wishList: '' } },
        chatStack: { path: 'atendimento', screens: { ChatDetail: '' } },
        notificationsStack: {
          path: 'notificacoes',
          initialRouteName: 'Notifications',
          screens: { Notifications: '', ...tickets },
        },
        menu: { path: 'menu', screens: { menu: '' } },
        Carrinho: {
          path: 'carrinho',
          initialRouteName: 'carrinho',
          screens: {
            carrinho: { path: '', alias: [{ path: Carrinho.screens.carrinho, exact: true }] },
            ...product,
          },
        },
        user: {
          path: 'conta',
          initialRouteName: 'personalData',
          screens: {
            // The edit forms have no address: it would bypass the password check.
            personalData: '',
            'user-adresses': 'enderecos',
            myCareProtocols: 'protocolos',
            ...content,
          },
        },
        myRequests: {
          path: 'pedidos',
          initialRouteName: 'myRequestsList',
          screens: { myRequestsList: '', myRequestProduct: ':orderId' },
        },
        searchList: { path: 'pesquisa', screens: { search: '' } },
        messagesStack: { path: 'mensagens', screens: { Messages: '' } },
        norvclubStack: { path: 'norvclub', screens: { norvClub: '' } },
        formStack: { path: 'formulario', screens: { formPage: ':formId' } },
      },
    },
    checkout: {
      path: 'finalizar',
      initialRouteName: 'CheckoutUserDataResume',
      screens: { CheckoutUserDataResume: '', PaymentSelect: 'pagamento', ...content },
    },
    loginStack: {
      path: 'entrar',
      initialRouteName: 'login',
      screens: { login: '', signupcpf: 'cadastro', recoverpassword: 'senha', ...content },
    },
    exchangeStack: {
      path: 'troca-inteligente',
      screens: { smartExchangeInstructions: '' },
    },
  },
};

type Paths = Record<string, string | { path?: string; screens?: Paths }>;
type Route = { name: string; params?: object; state?: State };
type State = { routes: readonly Route[]; index?: number };

/** Reduces the state to what an address can express: one route per level, with its plain ids. */
function addressable(
  { routes, index = routes.length - 1 }: State,
  paths: Paths,
): State | undefined {
  for (const route of routes.slice(0, index + 1).reverse()) {
    const path = paths[route.name];
    if (path === undefined) continue;
    if (typeof path === 'object' && path.screens) {
      const inner = stateWithin(route);
      const state = inner && addressable(inner, path.screens);
      return { routes: [{ name: route.name, state }] };
    }
    const pattern = typeof path === 'object' ? path.path! : path;
    const ids = (pattern.match(/:\w+/g) ?? []).map((id) => id.slice(1));
    const values = addressValues(route);
    const params = Object.fromEntries(ids.map((id) => [id, values[id]]));
    if (Object.values(params).every(isPlainId)) return { routes: [{ name: route.name, params }] };
  }
  return undefined;
}

function addressValues({ name, params = {} }: Route): Record<string, unknown> {
  const { toAddress } = screens[name as ScreenName];
  return { ...(toAddress ? toAddress(params as never) : params) };
}

/** A stack that is still loading has no state yet, only the `screen` parameter. */
function stateWithin({ state, params }: Route): State | undefined {
  const { screen, params: inner } = (params ?? {}) as { screen?: string; params?: object };
  return state ?? (screen ? { routes: [{ name: screen, params: inner }] } : undefined);
}

/**
 * Stated explicitly because React Navigation keeps the current screen when Back leads to an address
 * for which it gets no state.
 */
const homeState = () => ({
  routes: [
    {
      name: 'homepage',
      state: { routes: [{ name: 'home', state: { routes: [{ name: 'initial' }] } }] },
    },
  ],
});

/** Keeps the browser address and the navigation state in sync. Unknown addresses open the home. */
export const linking: LinkingOptions<RootParams> = {
  prefixes: [],
  config,
  // "/" skips compiling the patterns, which would delay the first load.
  getStateFromPath: (path) => (path !== '/' && readLink(path, config)) || homeState(),
  getPathFromState: (state) => {
    const reduced = addressable(state as State, config.screens as Paths);
    return reduced ? getPathFromState<RootParams>(reduced as never, config) : '/';
  },
};
