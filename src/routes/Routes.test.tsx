import { format } from 'node:util';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { customer, type RouteCase, routeCases } from '../../test/routeCases';
import { settled } from '../../test/settled';
import { showBuyer } from '../../test/showBuyer';
import { App } from '@/App';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { keyValueStore } from '@/platform/keyValueStore';

// The native web view is replaced by the text of its address or page.
jest.mock('react-native-webview', () => {
  const { Text } = require('react-native');
  return {
    WebView: ({ source }: { source: Record<string, string> }) => (
      <Text>{source.uri ?? source.html}</Text>
    ),
  };
});

/** React Navigation's development note about the tab "menu", which holds a screen "menu". */
const NESTED_MENU =
  /same name nested inside one another[^]*\shomepage > menu, homepage > menu > menu\s+This/;

/** Collects console warnings, console errors and the errors caught by any error boundary. */
function watchFaults(): string[] {
  const faults: string[] = [];
  const record = (...args: unknown[]) => {
    if (!NESTED_MENU.test(format(...args))) faults.push(format(...args));
  };
  jest.spyOn(console, 'warn').mockImplementation(record);
  jest.spyOn(console, 'error').mockImplementation(record);
  jest
    .spyOn(ErrorBoundary.prototype, 'componentDidCatch')
    .mockImplementation((error) => record('An error boundary caught', error));
  return faults;
}

/** Stores a cart with a mouse whose delivery is chosen, as an earlier visit would have. */
function storeCart() {
  const cart = sandbox.state.carts.create();
  const delivery = { selectedSla: 'Expressa', selectedDeliveryChannel: 'delivery', addressId: 'a' };
  const line = { uniqueId: 'line', sku: '7010001', seller: '1', quantity: 1, attachments: [] };
  cart.lines.push({ ...line, delivery });
  cart.address = { ...customer.addresses[0], addressId: 'a' };
  showBuyer(sandbox, { email: customer.email });
  const stored = JSON.stringify({ shoppingCartId: cart.id });
  return keyValueStore.set('@norvZuvido:shoppingCartId', stored);
}

/** A stored token would not do: the ticket back ends need the typed password. */
async function logIn() {
  await screen.findAllByRole('button', { name: 'Pesquisar' });
  await act(() => navigate('loginStack', { screen: 'login' }));
  await fireEvent.changeText(await screen.findByLabelText('E-mail'), customer.email);
  await fireEvent.changeText(screen.getByLabelText('Senha'), customer.password);
  await fireEvent.press(await screen.findByRole('button', { name: 'Entrar', disabled: false }));
  await settled();
}

const isShown = (text: string | RegExp) =>
  screen.queryAllByText(text).length > 0 || screen.queryAllByDisplayValue(text).length > 0;

/** The controls that a screen reader would announce without a name. */
const unnamedControls = () =>
  (['button', 'link', 'checkbox', 'radio', 'switch'] as const).flatMap((role) => {
    const named = screen.queryAllByRole(role, { name: /[\p{L}\d]/u });
    return screen.queryAllByRole(role).filter((control) => !named.includes(control));
  });

/** Opens the route as the only one of its stack and waits for its responses. */
async function open(name: string, { stack, params, before, shows }: RouteCase) {
  await before?.();
  const routes = [{ name, params: typeof params === 'function' ? await params() : params }];
  await act(() => navigate(stack, { state: { routes } } as never));
  // A missing text is reported by the caller, together with the route's other faults.
  await waitFor(() => expect(isShown(shows)).toBe(true)).catch(() => {});
  await settled(50);
}

test('every route shows its data and names its controls, without a caught error or a console warning', async () => {
  const faults = watchFaults();
  await storeCart();
  await render(<App />);
  await logIn();
  const found = faults.splice(0).map((fault) => `start and login: ${fault}`);

  for (const [name, routeCase] of Object.entries(routeCases) as [string, RouteCase][]) {
    await open(name, routeCase).catch((error) => faults.push(format(error)));
    const opened = navigationRef.getCurrentRoute()?.name;
    if (opened !== name) faults.push(`leads to ${opened}`);
    else if (!isShown(routeCase.shows)) faults.push(`does not show ${routeCase.shows}`);
    unnamedControls().forEach(({ props }) => faults.push(format('has an unnamed control:', props)));
    found.push(...faults.splice(0).map((fault) => `${name}: ${fault}`));
  }
  expect(found).toEqual([]);
});
