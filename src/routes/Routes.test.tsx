import { StackActions } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { screens } from './screens';
import { setCurrentStep, startFlow } from '@/contexts/SmartExchange/flowOperations';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import type { ScreenName, ScreenParams } from '@/navigation/params';
import { App } from '@/App';

// Native modules.
jest.mock('react-native-webview', () => ({ WebView: () => null }));
jest.spyOn(Image, 'getSize').mockResolvedValue({ width: 1, height: 1 } as never);
// Silence the start-up log and the warning about two routes named "menu".
jest.spyOn(console, 'log').mockReturnValue();
jest.spyOn(console, 'warn').mockReturnValue();

type State = ReturnType<typeof navigationRef.getRootState>;

const product = { productId: '1', productName: 'Notebook', items: [] };

/** Real parameters for the screens that read them. Other required parameters get a dummy value. */
const NEEDED: Partial<ScreenParams> = {
  ProductDetailsPage: { productId: '1' },
  TechSheet: { product },
  ProductDetailedDescription: { product },
  ProductQuestionsShow: { product, productId: '1' },
  ProductCategories: { item: { id: 1, name: 'Notebooks' } },
  CollectionsProducts: { id: '2001' },
  ExclusiveCoupons: { items: [] },
  selectionPage: { questionIndex: 1, options: [] },
  familyAbout: { information: [] },
};

/** Runs an action and waits for lazy imports and transitions. */
const after = (doing?: () => void) =>
  act(async () => {
    doing?.();
    await new Promise((resolve) => setTimeout(resolve, 20));
  });

const stateOf = (...names: string[]) =>
  names.reduce<State | undefined>(
    (state, name) => state?.routes.find((route) => route.name === name)?.state as State | undefined,
    navigationRef.getRootState(),
  );

/** These send a guest to the login screen. */
const SEND_TO_LOGIN = [
  'myRequestsList',
  'personalData',
  'personalDataForm',
  'user-adresses',
  'myCareProtocols',
];

test('every route opens without an error', async () => {
  await render(<App />);
  await after();
  const tabs = stateOf('homepage')!.routeNames.map((tab) => ['homepage', tab]);
  for (const place of [...tabs, ['checkout'], ['loginStack'], ['exchangeStack']]) {
    // The form stack's only screen requires an id.
    const form = place.includes('formStack') && { screen: 'formPage', params: { formId: '1' } };
    await after(() => navigate(place.at(-1) as 'home', (form || undefined) as undefined));
    for (const name of stateOf(...place)!.routeNames) {
      const { requires = [] } = screens[name as ScreenName];
      const params =
        NEEDED[name as ScreenName] ?? Object.fromEntries(requires.map((key) => [key, '1']));
      const target = stateOf(...place)!.key;
      if (navigationRef.getCurrentRoute()?.name === 'login' && place[0] === 'homepage') {
        await after(() => navigate('homepage'));
      }
      // A trade-in step opens only after the flow has reached it.
      if (place[0] === 'exchangeStack') await after(() => [startFlow(), setCurrentStep(3)]);
      await after(() => navigationRef.dispatch({ ...StackActions.replace(name, params), target }));
      if (SEND_TO_LOGIN.includes(name)) {
        expect(navigationRef.getCurrentRoute()?.name).toBe('login');
        continue;
      }
      // A guest is sent from the payment page to the cart, and from a form to the home.
      if (!['PaymentSelect', 'formPage'].includes(name)) {
        expect(navigationRef.getCurrentRoute()?.name).toBe(name);
      }
      expect(screen.queryByText('Ops, algo deu errado')).toBeNull();
      expect(screen.queryByText('Não foi possível abrir esta página.')).toBeNull();
    }
  }
}, 180_000);
