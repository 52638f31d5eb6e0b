import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { formerPurchases } from '../../../../sandbox/orders/formerPurchases.ts';
import { advanceOrder } from '../../../../sandbox/orders/orderSteps.ts';
import { advanceClock } from '../../../../test/advanceClock';
import { playBiometrics } from '../../../../test/playBiometrics';
import { settled } from '../../../../test/settled';
import { OrderResumePage } from '../OrderResume/OrderResumePage';
import { MyRequestsProductPage } from './Details/MyRequestsProductPage';
import { MyRequestsPage } from './List/MyRequestsPage';
import { environmentConstants } from '@/config/environmentConstants';
import { BiometricSessionProvider } from '@/contexts/Login/BiometricSessionProvider';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { setLogin, setUserToken } from '@/contexts/Login/loginSession';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { dialogs } from '@/platform/dialog';
import { handleMessage } from '@/startUp/pushMessages';
import { snackbars } from '@/platform/snackbar';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useNotificationsStore } from '@/stores/useNotificationsStore';

const { manyOrders: bruno, noOrders: carla } = customers;
const Tabs = createBottomTabNavigator<any>();
const Stack = createStackNavigator<any>();
const Blank = () => null;

const OrdersStack = () => (
  <Stack.Navigator screenOptions={{ animation: 'none' }}>
    <Stack.Screen name="myRequestsList" component={MyRequestsPage as never} />
    <Stack.Screen name="myRequestProduct" component={MyRequestsProductPage as never} />
  </Stack.Navigator>
);

async function open(first = 'myRequests', resumeParams?: object) {
  const token = sandbox.state.sessions.start(bruno.email);
  await userTokenStore.saveToken(token);
  await render(
    <LoginProvider>
      <BiometricSessionProvider>
        <NavigationContainer ref={navigationRef}>
          <Tabs.Navigator initialRouteName={first}>
            <Tabs.Screen name="myRequests" component={OrdersStack} />
            <Tabs.Screen
              name="resumeStack"
              component={OrderResumePage as never}
              initialParams={resumeParams}
            />
            <Tabs.Screen name="loginStack" component={Blank} />
            <Tabs.Screen name="checkout" component={Blank} />
          </Tabs.Navigator>
        </NavigationContainer>
      </BiometricSessionProvider>
    </LoginProvider>,
  );
  return token;
}

const idOf = (at: number) => `v${90_000_000 + at}nrvs-01`;
const NEWEST = idOf(12);
const card = (orderId: string) => within(screen.getByTestId(`order-${orderId}`));
const cardIds = () =>
  screen.getByTestId('order-list').props.data.map(({ orderId }: any) => orderId);
const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const currentRoute = () => navigationRef.getCurrentRoute();

/** The order requests since the previous call, without their base path. */
function watchRequests() {
  let seen = 0;
  return () => {
    const all = sandbox
      .requests()
      .flatMap(({ route }) => /orders\/.*|feed\/.*|cancellation-time/.exec(route) ?? []);
    return all.slice(seen, (seen = all.length));
  };
}

/** Makes the newest order a paid one of ten minutes ago, and opens its details from the list. */
async function openCancellableOrder() {
  const purchase = formerPurchases(sandbox.state).at(-1)!;
  purchase.createdAt = new Date(Date.now() - 10 * 60_000).toISOString();
  advanceOrder(purchase);
  const newRequests = watchRequests();
  await open();
  await screen.findAllByText(/^Total:/);
  await settled();
  newRequests();
  await fireEvent.press(card(NEWEST).getByText('Detalhes da Compra'));
  await screen.findByText('Cancelar o Pedido');
  return { purchase, newRequests };
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockReturnValue();
  // The inbox would read the same orders after the login.
  sandbox.fault('/super-app/notifications/', { status: 200, body: { items: [{ id: 'news' }] } });
  snackbars.dismiss();
  while (dialogs.current()) dialogs.dismiss();
});
afterEach(async () => {
  // A card's feed request would otherwise be counted in the next test.
  await settled(50);
  jest.restoreAllMocks();
});

describe('the list', () => {
  test('skips a page of hidden orders, pages by "Ver mais" and shows no order twice', async () => {
    const entry = (at: number, fields = {}) => ({
      orderId: idOf(at),
      creationDate: new Date(2024, 0, at + 1).toISOString(),
      ...fields,
    });
    const incomplete = (paymentNames: string) => ({ orderIsComplete: false, paymentNames });
    const pages = [
      [20, 21, 22, 23, 24].map((at) => entry(at, incomplete('Visa'))),
      [entry(11), entry(12), entry(10, incomplete('Pix')), entry(9), entry(8)],
      [entry(8), entry(7), entry(6)],
    ];
    pages.forEach((list, at) => sandbox.fault(`?page=${at + 1}`, { status: 200, body: { list } }));
    const token = await open();
    await waitFor(() => expect(screen.getAllByText(/^Total:/)).toHaveLength(5));
    expect(cardIds()).toEqual([12, 11, 10, 9, 8].map(idOf));

    await fireEvent.scroll(screen.getByTestId('order-list'), {
      nativeEvent: {
        contentOffset: { y: 1300 },
        contentSize: { height: 2000 },
        layoutMeasurement: { height: 700 },
      },
    });
    await settled();
    expect(
      sandbox
        .requests('/admin/orders/')
        .map(({ route, headers }) => [route, headers.authorization]),
    ).toEqual(
      [1, 2].map((page) => [`GET /admin/orders/${bruno.email}?page=${page}`, `Bearer ${token}`]),
    );

    await press('Ver mais');
    await waitFor(() => expect(cardIds()).toEqual([12, 11, 10, 9, 8, 7, 6].map(idOf)));
    expect(screen.queryByText('Ver mais')).toBeNull();
  });

  test('a slow order and a failed one cost only their own cards, and nothing is requested twice', async () => {
    const slow = sandbox.hold(`oms/pvt/orders/${NEWEST}`);
    sandbox.fault(`oms/pvt/orders/${idOf(11)}`, { status: 500 });
    const newRequests = watchRequests();
    await open();
    await waitFor(() => expect(screen.getAllByText(/^Total:/)).toHaveLength(3));
    await card(idOf(11)).findByText(/^Não foi possível carregar/);
    expect(card(idOf(11)).queryByText(/Entrega Prevista|item/)).toBeNull();
    expect(card(idOf(11)).getByText('Detalhes da Compra')).toBeOnTheScreen();
    expect(screen.getAllByText('Avaliar Produto')).toHaveLength(2);

    slow.release();
    await card(NEWEST).findByText('Aguardando Pagamento');
    await press('Ver mais');
    await settled();
    const requests = newRequests().filter((route) => !route.includes(idOf(11)));
    expect(requests).toEqual([...new Set(requests)]);
  });

  test('the card of an order that is listed before it can be read follows by itself', async () => {
    sandbox.fault(`oms/pvt/orders/${NEWEST}`, { status: 404, times: 2 });
    await open();
    await screen.findByText(/^Não foi possível carregar/);
    await advanceClock(2000);
    await settled();
    await advanceClock(4000);
    await card(NEWEST).findByText(/^Total:/);
  });

  test('a response for the former customer is dropped', async () => {
    const held = sandbox.hold(`/admin/orders/${bruno.email}`);
    await open();
    await held.arrived;
    const token = sandbox.state.sessions.start(carla.email);
    await userTokenStore.saveToken(token);
    await act(async () => {
      setUserToken(token);
      setLogin(carla.email);
    });
    await screen.findByText('Sem compras recentes!');
    held.release();
    await settled();
    expect(screen.getByText('Sem compras recentes!')).toBeOnTheScreen();
  });

  test('a failure can be retried; a lasting 401 logs out and opens the login', async () => {
    sandbox.fault('/admin/orders/', { status: 500, times: 1 });
    await open();
    await screen.findByText('Tentar novamente');
    expect(screen.queryByText('Sem compras recentes!')).toBeNull();
    await waitFor(() => expect(snackbars.current()?.text).toMatch(/^Erro ao buscar pedidos/));
    await settled();
    sandbox.state.sessions.expire();
    await press('Tentar novamente');
    await waitFor(() => expect(currentRoute()?.name).toBe('loginStack'));
    expect(currentRoute()?.params).toMatchObject({ params: { backTo: 'myRequestsList' } });
    expect(await userTokenStore.getToken()).toBeNull();
  });
});

describe('the details', () => {
  const reload = [`orders/${NEWEST}`, `feed/${NEWEST}`];

  test('cancels with an expired session, polls until confirmed and returns to the list, whose card is read again', async () => {
    playBiometrics({ type: 'Biometrics', answers: [true] });
    await biometricSettings.setEnabled(true);
    await biometricCredentials.save(bruno);
    sandbox.fault(`/feed/${NEWEST}`, { status: 200, body: [], times: 2 });
    const { purchase, newRequests } = await openCancellableOrder();
    expect(newRequests()).toEqual([...reload, 'cancellation-time']);

    const expired = await userTokenStore.getToken();
    sandbox.state.sessions.expire();
    const held = sandbox.hold('user-cancel-request');
    void press('Cancelar o Pedido');
    await screen.findByText('Cancelando...');
    held.release();
    await screen.findByLabelText('Carregando');
    await settled();
    const { MERCHANT_NAME_LOWER, VTEX_ACCOUNT_ID } = environmentConstants;
    expect(
      sandbox.requests('user-cancel-request').map(({ headers, body }) => [headers.cookie, body]),
    ).toEqual(
      [expired, await userTokenStore.getToken()].map((token) => [
        `VtexIdclientAutCookie_${MERCHANT_NAME_LOWER}=${token}; VtexIdclientAutCookie_${VTEX_ACCOUNT_ID}=${token}`,
        '{"reason":"Não quero mais este produto."}',
      ]),
    );
    expect(newRequests().slice(2, 4)).toEqual(reload);
    // The renewal clears the inbox, which must be loaded again.
    expect(useNotificationsStore.getState().unreadProductCount).toBe(1);

    await advanceClock(2000);
    await settled();
    expect(new Set(newRequests())).toEqual(new Set(reload));
    expect(screen.getByLabelText('Carregando')).toBeOnTheScreen();

    advanceOrder(purchase);
    await advanceClock(2000);
    expect(await screen.findByTestId('timeline-cancelled')).toHaveTextContent(/Pedido Cancelado/);
    expect(screen.queryByText(/Previsão de chegada|Cancelar o Pedido/)).toBeNull();
    await settled();
    newRequests();

    await advanceClock(6000);
    const fresh = sandbox.hold(`oms/pvt/orders/${NEWEST}`);
    await press('Voltar para lista de compras');
    await fresh.arrived;
    expect(card(NEWEST).getByText('Pagamento aprovado')).toBeOnTheScreen();
    fresh.release();
    expect(await card(NEWEST).findByText('Pedido Cancelado')).toBeOnTheScreen();
    expect(newRequests()).toEqual(reload);
    expect(sandbox.requests('cancellation-time')).toHaveLength(1);
  });

  test('a card is read again also after a push message has opened its details', async () => {
    await open();
    await screen.findAllByText(/^Total:/);
    await settled();
    await act(async () => handleMessage({ title: null, body: null, data: { order: NEWEST } }));
    await screen.findByText('Voltar para lista de compras');
    await settled();
    advanceOrder(formerPurchases(sandbox.state).at(-1)!);
    await act(async () => navigationRef.goBack());
    expect(await card(NEWEST).findByText('Pagamento Aprovado')).toBeOnTheScreen();
  });

  test('a refused cancellation can be repeated; the poll survives failures', async () => {
    const { newRequests } = await openCancellableOrder();
    // The page of a captive portal.
    sandbox.fault('user-cancel-request', { status: 200, body: '<html></html>', times: 1 });
    await press('Cancelar o Pedido');
    await waitFor(() =>
      expect(snackbars.current()?.text).toBe('Não foi possível cancelar o pedido.'),
    );

    sandbox.fault('/oms/', { status: 500 });
    await press('Cancelar o Pedido');
    await screen.findByLabelText('Carregando');
    await settled();
    newRequests();
    await advanceClock(2000);
    await settled();
    expect(newRequests()).toContain(`orders/${NEWEST}`);
  });

  test('a customer who leaves the details sees the confirmation on all cards of the purchase', async () => {
    const { items, shippingData } = formerPurchases(sandbox.state).at(-1)!.form;
    items.push({ ...items[0]!, seller: 'warranties' });
    shippingData.logisticsInfo.push(shippingData.logisticsInfo[0]!);
    const { purchase, newRequests } = await openCancellableOrder();
    await press('Cancelar o Pedido');
    await screen.findByLabelText('Carregando');
    await settled();
    await act(async () => navigationRef.goBack());
    await fireEvent.press(card(NEWEST).getByText('Detalhes da Compra'));
    await screen.findByText('Voltar para lista de compras');
    await settled();
    expect(screen.queryByText('Cancelar o Pedido')).toBeNull();

    await act(async () => navigationRef.goBack());
    await settled();
    advanceOrder(purchase);
    await advanceClock(2000);
    for (const orderId of [NEWEST, NEWEST.replace('-01', '-02')]) {
      expect(await card(orderId).findByText('Pedido Cancelado')).toBeOnTheScreen();
    }
    await settled();
    newRequests();
    await advanceClock(60_000);
    await settled();
    expect(newRequests()).toEqual([]);
  });

  test('the card of a cancelled order is read on after a failure', async () => {
    const { purchase } = await openCancellableOrder();
    await press('Cancelar o Pedido');
    await screen.findByLabelText('Carregando');
    await settled();
    await act(async () => navigationRef.goBack());
    await settled();
    await advanceClock(2000);
    await settled();
    sandbox.fault(`oms/pvt/orders/${NEWEST}`, { status: 503, times: 1 });
    await advanceClock(4000);
    await settled();
    advanceOrder(purchase);
    await advanceClock(8000);
    expect(await card(NEWEST).findByText('Pedido Cancelado')).toBeOnTheScreen();
  });

  test('a cancellation that the platform never confirms can be requested again', async () => {
    sandbox.state.orderCancellationTime = 60;
    await openCancellableOrder();
    await press('Cancelar o Pedido');
    await screen.findByLabelText('Carregando');
    await settled();
    await act(async () => navigationRef.goBack());
    await settled();
    await advanceClock(5 * 60_000);
    await fireEvent.press(card(NEWEST).getByText('Detalhes da Compra'));
    expect(await screen.findByText('Cancelar o Pedido')).toBeOnTheScreen();
  });

  test('a cancellation whose response was lost shows after the refusal of a second one', async () => {
    const { purchase } = await openCancellableOrder();
    sandbox.fault('user-cancel-request', { loseAnswer: true, times: 1 });
    await press('Cancelar o Pedido');
    await waitFor(() => expect(snackbars.current()?.text).toMatch('confirmar o cancelamento'));
    snackbars.dismiss();
    advanceOrder(purchase);
    await press('Cancelar o Pedido');
    expect(await screen.findByTestId('timeline-cancelled')).toBeOnTheScreen();
    await settled();
    expect(snackbars.current()).toBeFalsy();
    expect(screen.queryByText('Cancelar o Pedido')).toBeNull();
  });

  test('a cancellation whose response was lost shows once the platform has confirmed it', async () => {
    const { purchase } = await openCancellableOrder();
    sandbox.fault('user-cancel-request', { loseAnswer: true, times: 1 });
    // The platform refuses the second request while it works on the first.
    for (let request = 1; request <= 2; request++) {
      await press('Cancelar o Pedido');
      await waitFor(() => expect(snackbars.current()?.text).toMatch('confirmar o cancelamento'));
      snackbars.dismiss();
    }
    advanceOrder(purchase);
    await advanceClock(4000);
    expect(await screen.findByTestId('timeline-cancelled')).toBeOnTheScreen();
    expect(screen.queryByText('Cancelar o Pedido')).toBeNull();
  });

  test('the poll ends although every response arrives after the next request', async () => {
    const { purchase } = await openCancellableOrder();
    await press('Cancelar o Pedido');
    await screen.findByLabelText('Carregando');
    await settled();
    advanceOrder(purchase);
    const first = sandbox.hold('/feed/', { times: 1 });
    await advanceClock(2000);
    await first.arrived;
    const later = sandbox.hold('/oms/');
    await advanceClock(2000);
    await later.arrived;
    first.release();
    expect(await screen.findByTestId('timeline-cancelled')).toBeOnTheScreen();
    later.release();
  });

  test('a failed first load offers a retry; returning through another tab reloads the list', async () => {
    await open();
    await screen.findAllByText(/^Total:/);
    await settled();
    sandbox.fault('/feed/', { status: 500, times: 1 });
    await fireEvent.press(screen.getByLabelText(`Detalhes do pedido ${NEWEST}`));
    await press('Tentar novamente');
    await screen.findByText('Aguardando informações de rastreio.');
    expect(screen.queryByText('Cancelar o Pedido')).toBeNull();

    await act(async () => navigate('checkout'));
    advanceOrder(formerPurchases(sandbox.state).at(-1)!);
    await act(async () => navigate('myRequests', { screen: 'myRequestsList', pop: true }));
    await waitFor(() => expect(card(NEWEST).getByText('Pagamento Aprovado')).toBeOnTheScreen());
  });
});

describe('the former summary page', () => {
  const ids = { orderId: NEWEST, paymentId: 'p', transactionId: 't' };
  const answer = (route: string, status: string) =>
    sandbox.fault(route, { status: 200, body: { status } });
  async function nextCycle(ms = 10_000) {
    await advanceClock(ms);
    await settled();
  }

  test('polls a Pix only while focused, and opens the order once it is paid', async () => {
    const route = 'GET /store/api/io/_v/private/pix/status/t/payments/p';
    answer(route, 'waiting');
    await open('resumeStack', { ...ids, type: 125, code: 'pix-code' });
    expect(screen.getByDisplayValue('pix-code')).toBeOnTheScreen();
    await nextCycle();
    await act(async () => navigate('checkout'));
    await nextCycle(30_000);
    expect(sandbox.requests(route)).toHaveLength(1);

    answer(route, 'finished');
    await act(async () => navigate('resumeStack'));
    await nextCycle();
    expect(currentRoute()).toMatchObject({ name: 'myRequestProduct', params: { orderId: NEWEST } });
  });

  test('a pending wallet payment expires after five minutes; the wallet gets no app token', async () => {
    answer('/wallet', 'pending');
    const statusUrl = `${sandbox.origin}/wallet`;
    await open('resumeStack', { ...ids, type: 95, statusUrl, paymentKey: 'key' });
    await nextCycle();
    const { headers } = sandbox.requests('/wallet')[0]!;
    expect([headers['x-vtex-api-apptoken'], headers.authorization]).toEqual(['key', undefined]);
    expect(dialogs.current()).toBeNull();

    await nextCycle(5 * 60_000);
    expect(dialogs.current()?.title).toBe('Pagamento Ame expirado!');
    await act(async () => dialogs.dismiss(dialogs.current()!.buttons[0]));
    expect(currentRoute()?.name).toBe('checkout');
  });
});
