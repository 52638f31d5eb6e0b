/*
 * Drives the whole app against a simulated back end to check the inbox, its badge and its pushes.
 * The tests share one pattern: prepare the sandbox and the stored session, open the app, act
 * through the screen, then compare the screen, the requests and the storage. Faults make routes
 * fail, and holds stop a request midway so that the state in between can be checked. Preparation
 * has to come before openApp, because the app starts reading as soon as it renders.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
  waitFor,
} from '@testing-library/react-native';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { notify } from '../../../../sandbox/notifications/state.ts';
import { formerPurchases } from '../../../../sandbox/orders/formerPurchases.ts';
import { advanceClock } from '../../../../test/advanceClock';
import { device } from '../../../../test/device';
import { playBiometrics } from '../../../../test/playBiometrics';
import { push } from '../../../../test/push';
import { resetStores } from '../../../../test/resetStores';
import { showBuyer } from '../../../../test/showBuyer';
import { settled } from '../../../../test/settled';
import { App } from '@/App';
import { refreshMessages } from '@/contexts/Messages/MessagesProvider';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { dialogs } from '@/platform/dialog';
import { keyValueStore } from '@/platform/keyValueStore';
import { getNotifications, saveNotification } from '@/services/notifications/localNotifications';
import { appTokenStore } from '@/services/session/appTokenStore';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useAppNotification } from '@/startUp/useAppNotification';
import { refreshProductNotifications } from '@/stores/useNotificationsStore';

const { adult: maria, manyOrders: bruno, noOrders: carla } = customers;
const LIST = 'GET /admin/super-app/notifications/';
const MESSAGES = 'GET /admin/messages/user/';
const REGISTER = 'POST /admin/orders';
/**
 * The order ids are the purchase's group number plus a suffix for each seller's part, so they
 * match the orderGroup set in the helpers below.
 */
const [FIRST, SECOND] = ['1530000000001-01', '1530000000001-02'];

/**
 * The query returns null instead of throwing, so a test can also assert that there is no badge.
 */
const badge = () => screen.queryByTestId('tab-badge-notificationsStack');
const route = () => navigationRef.getCurrentRoute();
/**
 * Has to match the key the app writes. The e-mail is encoded, so its "@" appears as "%40".
 */
const cacheKey = (email: string) => `@norvZuvido:productNotifications:${encodeURIComponent(email)}`;
/**
 * The match ignores case, so it finds the product cache of any customer as well as other keys with
 * "notifications" in them.
 */
const storedKeys = async () =>
  (await keyValueStore.keys()).filter((key) => /notifications/i.test(key));
/**
 * Waits for the element to appear, and fails if several elements match the role and name.
 */
const press = async (role: string, name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role as 'button', { name }));

/**
 * The token is stored before the render so that the app starts logged in. Without an e-mail the
 * stored session is left as it is, which is how a restart is simulated.
 */
async function openApp(email?: string) {
  if (email) await userTokenStore.saveToken(sandbox.state.sessions.start(email));
  await render(<App />);
  await screen.findByRole('button', { name: /^Notificações/ });
  await settled();
}

/**
 * Returns only when the login entry is visible, so that a test goes on from the guest state.
 */
async function logOut() {
  await press('button', 'Mais');
  await fireEvent.press(await screen.findByText('Sair da conta'));
  await screen.findByText('Fazer login');
}

async function openReferral() {
  await press('button', 'Mais');
  await press('button', 'Ver mais');
  await press('tab', 'Ganhe Pontos');
  await press('button', 'Indicar');
}

// The void drops the result, so the hook returns nothing to the test runner.
beforeEach(() => void playBiometrics({ type: 'Biometrics' }));

/**
 * Saves an unread change of ticket 123 on the device, the same ticket that some tests also
 * announce through the back end with refId '123'.
 */
const saveTicketChange = () =>
  saveNotification({
    id: 'protocol_123_1',
    protocolId: 123,
    title: 'Status do protocolo atualizado',
    description: 'O protocolo 123 teve o seu status alterado Aberto para Concluído',
    createdAt: new Date().toISOString(),
    isRead: false,
    type: 'protocol_status_changed',
  });

/** An unpaid purchase of Maria's from two sellers. */
function placePurchase() {
  // The sample is cloned so that the changes below do not reach the purchase it was taken from.
  const purchase = structuredClone(formerPurchases(sandbox.state).at(-2)!);
  purchase.orderGroup = '1530000000001';
  purchase.buyer = { email: maria.email };
  // Moves the second item to another seller, which gives the purchase the two orders FIRST and
  // SECOND.
  purchase.form.items[1]!.seller = '2';
  purchase.feed = [{ State: 'payment-pending', CurrentChange: new Date().toISOString() }];
  sandbox.state.purchases.all.push(purchase);
}

/** Stores a cart of Maria's from two sellers, with its delivery chosen. It becomes FIRST and SECOND. */
async function storeCart() {
  const { carts, purchases } = sandbox.state;
  const cart = carts.create();
  const delivery = { selectedSla: 'Expressa', selectedDeliveryChannel: 'delivery', addressId: 'a' };
  // The seller comes from the position: the first item gets '1' and the second gets '2'.
  cart.lines = ['7010001', '9010001'].map((sku, at) => ({
    uniqueId: sku,
    sku,
    seller: String(at + 1),
    quantity: 1,
    attachments: [],
    delivery,
  }));
  // The address takes the id 'a' because the delivery of each line refers to it.
  cart.address = { ...maria.addresses[0], addressId: 'a' };
  cart.profile = { email: maria.email };
  showBuyer(sandbox, cart.profile);
  // The app learns of the cart only through this stored id, so it must be written before the app
  // opens.
  const stored = JSON.stringify({ shoppingCartId: cart.id });
  await keyValueStore.set('@norvZuvido:shoppingCartId', stored);
  // The original method is bound before it is replaced, or it would lose its object when the
  // wrapper calls it. The wrapper fixes the group number, so that the order ids are known in
  // advance.
  const open = purchases.open.bind(purchases);
  purchases.open = (form, buyer) =>
    Object.assign(open(form, buyer), { orderGroup: '1530000000001' });
}

beforeEach(() => AsyncStorage.clear());
// Lets work still under way finish inside its own test instead of running into the next one.
afterEach(() => settled());

test('a purchase is registered despite refusals, survives a restart and is gone after the logout', async () => {
  await storeCart();
  await openApp(maria.email);
  await act(async () => navigate('checkout', { screen: 'PaymentSelect' }));
  await screen.findByRole('radio', { name: /PIX/ });
  await settled();
  await press('radio', /PIX/);
  await settled();
  // Marks where the purchase begins, so that the requests of the start and of the payment page
  // stay out of the comparison.
  const before = sandbox.requests().length;

  // Two refusals make the third attempt the one that succeeds. They are used up by the first
  // order, so the fault is set again further down for the second.
  sandbox.fault(REGISTER, { status: 401, times: 2 });
  // Each order's feed is read after its registration. Holding the feeds stops the app between the
  // two orders, which leaves time to change the sandbox.
  const firstFeed = sandbox.hold(`/feed/${FIRST}`, { times: 1 });
  const secondFeed = sandbox.hold(`/feed/${SECOND}`, { times: 1 });
  // The press is not awaited, because the purchase cannot finish before the held feeds are
  // released below.
  void press('button', 'Finalizar compra');
  await firstFeed.arrived;
  sandbox.fault(REGISTER, { status: 401, times: 2 });
  firstFeed.release();
  await secondFeed.arrived;
  // The back end forgets the second order, so its list will return only the first. The app has to
  // keep the second from its own knowledge.
  sandbox.state.followedOrders.delete(SECOND);
  // Holds the read of the first order that follows the list, to prove below that the success
  // message waits for it.
  const lastRead = sandbox.hold(`/feed/${FIRST}`, { times: 1 });
  secondFeed.release();
  await lastRead.arrived;
  await settled();
  // Copied before the last release, so that requests made after the purchase do not enter the
  // comparison.
  const sent = sandbox.requests().slice(before);
  expect(screen.queryByText(/foi concluído com sucesso!/)).toBeNull();
  lastRead.release();
  await screen.findByText(/foi concluído com sucesso!/);
  await press('button', 'Fechar');
  await press('button', 'Agora não');
  await settled();

  const reads = (id: string) => [`GET /proxy/api/oms/pvt/orders/${id}`, `GET /admin/feed/${id}`];
  // Each order takes three registrations and two reads before the next one starts. Then the list
  // is fetched and only the first order is read again, since the second is missing from the list.
  expect(sent.map((each) => each.route).filter((each) => /orders|feed|notif/.test(each))).toEqual([
    ...[REGISTER, REGISTER, REGISTER, ...reads(FIRST)],
    ...[REGISTER, REGISTER, REGISTER, ...reads(SECOND)],
    ...[`${LIST}maria%40exemplo.com.br`, ...reads(FIRST)],
  ]);
  const token = await userTokenStore.getToken();
  const attempts = sandbox.requests(REGISTER).slice(0, 3);
  // The attempts differ in how they identify themselves: the customer's token as a bearer, the
  // same token in cookies, and last the app's own token.
  expect(attempts.map(({ headers }) => [headers.authorization, headers.cookie])).toEqual([
    [`Bearer ${token}`, undefined],
    [undefined, expect.stringContaining(`_duvozuredare=${token}; VtexIdclientAutCookie_`)],
    [`Bearer ${await appTokenStore.getAuthToken()}`, undefined],
  ]);
  expect(JSON.parse(attempts[2]!.body)).toEqual({
    orderId: FIRST,
    email: maria.email,
    fcm: 'push-token',
  });
  expect(badge()).toHaveTextContent('2');
  // Both orders are cached, newest first, but only the second is optimistic, because the list
  // confirmed the first.
  expect(JSON.parse((await keyValueStore.get(cacheKey(maria.email)))!)).toMatchObject({
    ownerEmail: maria.email,
    productNotifications: [{ productId: SECOND }, { productId: FIRST }],
    optimisticNotifications: [{ productId: SECOND }],
  });

  // Simulates a restart: memory is reset and the storage is kept. With the list failing, the rows
  // that follow can only come from the cache.
  await screen.unmount();
  resetStores();
  sandbox.fault(LIST, { status: 500 });
  await openApp();
  await press('button', /^Notificações/);
  const text = `Recebemos seu pedido #${SECOND} 🎉 Assim que o pagamento for confirmado, iniciaremos a preparação da sua compra.`;
  await screen.findByText(text);
  await settled();
  expect(screen.getAllByLabelText('Não lida: Aguardando a confirmação do pagamento')).toHaveLength(
    2,
  );

  // The read mark needs the list, so it fails and is undone.
  const list = sandbox.hold(LIST);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Andamento do pedido' })[0]!);
  // The badge drops from 2 to 1 while the request is held, and returns to 2 once the failure
  // arrives.
  expect(badge()).toHaveTextContent('1');
  list.release();
  await waitFor(() => expect(badge()).toHaveTextContent('2'));

  await saveTicketChange();
  // A cache of another customer is planted as well, to show that the logout clears more than the
  // keys of the current one.
  await keyValueStore.set(cacheKey(bruno.email), '{}');
  await logOut();
  expect(await storedKeys()).toEqual([]);
  await press('button', /^Notificações/);
  expect(await screen.findByText('Nenhuma notificação')).toBeOnTheScreen();
});

test('responses for a customer who has logged out never reach the next one', async () => {
  await openApp(bruno.email);
  await press('button', /^Notificações/);
  await screen.findAllByTestId('order-notification');
  // These steps leave the first customer's referral link, points and typed password in the app.
  // The end of the test checks that none of them shows up for the next customer.
  await openReferral();
  await press('button', /Link/);
  await screen.findByText(/indicacao=/);
  await fireEvent.press(screen.getByText('Fechar'));
  await press('button', 'Mais');
  await screen.findByText(/^Seus pontos: [1-9]/);
  await press('link', 'Dados pessoais');
  await press('button', 'Editar');
  await userEvent.paste(await screen.findByLabelText('Senha'), bruno.password);
  await press('button', 'Fechar');
  await settled();
  const late = [sandbox.hold(`${LIST}bruno`), sandbox.hold(`${MESSAGES}bruno`)];
  const loads = [refreshProductNotifications(), refreshMessages()];
  // The logout must come after both requests have reached the back end, or there would be no late
  // response to test.
  await Promise.all(late.map(({ arrived }) => arrived));
  await logOut();

  // The next customer's own loads fail, so any row, points or link on the screen could only come
  // from the previous customer.
  sandbox.fault(`${LIST}carla`, { status: 500 });
  sandbox.fault(`${MESSAGES}carla`, { status: 500 });
  sandbox.fault('/norv-club/customer', { status: 500 });
  await fireEvent.press(screen.getByText('Fazer login'));
  await userEvent.paste(await screen.findByLabelText('E-mail'), carla.email);
  await userEvent.paste(screen.getByLabelText('Senha'), carla.password);
  await fireEvent(screen.getByLabelText('Senha'), 'submitEditing');
  await press('button', 'Agora não');
  await press('button', /^Notificações/);
  await settled();
  // The old responses are let through only now, with the next customer logged in and the inbox
  // open.
  late.forEach(({ release }) => release());
  await act(() => Promise.all(loads));

  expect(await screen.findByText('Não foi possível carregar as notificações')).toBeOnTheScreen();
  expect(badge()).toBeNull();
  // Exactly one key may remain, that of the current customer, so a late response that wrote under
  // the old key would fail here.
  expect(await storedKeys()).toEqual([cacheKey(carla.email)]);
  expect(await keyValueStore.get(cacheKey(carla.email))).not.toContain('nrvs');
  expect(await keyValueStore.get('isBiometricEnabled')).toBe('false');
  await press('button', 'Mais');
  await press('link', /Mensagens/);
  expect(await screen.findByText('Não foi possível carregar as mensagens.')).toBeOnTheScreen();

  await press('button', 'Mais');
  await press('link', 'Dados pessoais');
  await press('button', 'Editar');
  expect(await screen.findByLabelText('Senha')).toHaveDisplayValue('');
  await press('button', 'Fechar');

  await press('button', 'Mais');
  await settled();
  // The pattern asks for a first digit from 1 to 9, so a text with zero points would not count as
  // a leftover.
  expect(screen.queryByText(/^Seus pontos: [1-9]/)).toBeNull();
  await openReferral();
  expect(await screen.findByText('Não foi possível carregar.')).toBeOnTheScreen();
  expect(screen.queryByText(/indicacao=/)).toBeNull();
});

test('the inbox shows its rows when the record of the customer fails to load', async () => {
  const body = 'O protocolo 123 mudou para Concluido.';
  notify(sandbox.state, maria.email, { title: 'Novidade no protocolo', body, refId: '123' });
  // Only the customer's record fails here. The inbox has to work from the session's identity
  // alone.
  sandbox.fault('dataentities/CL/search?', { status: 500 });
  await openApp(maria.email);
  await press('button', /^Notificações/);
  await screen.findByText(body);
  expect(badge()).toHaveTextContent('1');
});

test('the inbox of a customer who could not be identified is not called empty', async () => {
  // Without an identity the app cannot know whose inbox to read, so the screen has to report the
  // failure and must not claim that there are no notifications.
  sandbox.fault('authenticated/user', { status: 500 });
  await openApp(maria.email);
  await press('button', /^Notificações/);
  expect(await screen.findByText('Não foi possível carregar seus dados.')).toBeOnTheScreen();
  expect(screen.queryByText('Nenhuma notificação')).toBeNull();
});

test('a ticket change reported twice counts once; a tap marks both read and opens the ticket', async () => {
  const body = 'O protocolo 123 mudou para Concluido.';
  notify(sandbox.state, maria.email, { title: 'Novidade no protocolo', body, refId: '123' });
  await openApp(maria.email);
  // The same change now exists twice, once from the back end and once on the device, and the pair
  // has to count as one.
  await saveTicketChange();
  await press('button', /^Notificações/);
  await screen.findByText(body);
  await settled();
  expect(badge()).toHaveTextContent('1');
  // Of the two reports the back end's row is the one shown, so the title of the local one must be
  // absent.
  expect(screen.queryByText('Status do protocolo atualizado')).toBeNull();

  await press('link', /Novidade no protocolo/);
  expect(route()).toMatchObject({ name: 'ProtocolDetails', params: { protocol: { id: '123' } } });
  await settled();
  expect(badge()).toBeNull();
  // One tap has to reach both sources: the back end records its id as read, and the stored copy
  // gets its read flag.
  expect([...sandbox.state.readNotifications]).toEqual(['n1']);
  expect(await getNotifications()).toMatchObject([{ isRead: true }]);
});

test('a cold start from a push opens its category once; an order message refreshes, then alerts', async () => {
  const CATEGORY = 'GET /proxy/api/catalog/pvt/category/';
  // Supplies the two orders that the later pushes refer to. Neither is in the list until
  // followedOrders names it.
  placePurchase();
  // A fault with status 200 serves here to answer with a fixed category instead of an error.
  sandbox.fault(CATEGORY, { status: 200, body: [{ Name: 'Notebooks', HasChildren: false }] });
  // Set before the app opens, since it stands for the push whose tap started the app.
  push.launchMessage = { data: { type: 'redirect', name: 'category', id: '12' } };
  await openApp(maria.email);
  const item = { id: '12', name: 'Notebooks' };
  await waitFor(() =>
    expect(route()).toMatchObject({ name: 'ProductCategories', params: { item } }),
  );
  const opened = route();

  // Neither a new render nor the four pushes that follow may navigate or alert: a brand redirect,
  // a category id that is not a plain number, and a message without a visible notification.
  await screen.rerender(<App />);
  await push.tap({ data: { type: 'redirect', name: 'brand', id: '1' } });
  await push.tap({ data: { category: '../../dataentities/CL' } });
  await push.receive({ data: { product: '101000' } });
  await settled();
  // The route includes its unique key, so opening the same category a second time would make this
  // comparison fail too.
  expect(route()).toEqual(opened);
  expect(dialogs.current()).toBeNull();
  // A single request over the whole sequence also shows that the malformed id was never sent.
  expect(sandbox.requests(CATEGORY)).toMatchObject([{ route: `${CATEGORY}12` }]);
  expect(sandbox.requests('fcm/token')).toMatchObject([
    { route: 'GET /proxy/fcm/token/push-token' },
  ]);
  expect(push.topics).toEqual(['all']);

  sandbox.state.followedOrders.set(FIRST, maria.email);
  const list = sandbox.hold(LIST);
  const notification = { title: 'Pedido recebido', body: 'Veja os detalhes' };
  await push.receive({ notification, data: { order: FIRST } });
  await list.arrived;
  // The alert must not appear while the list is still held, so that the inbox is up to date when
  // the customer chooses to look.
  expect(dialogs.current()).toBeNull();
  list.release();
  await screen.findByText('Veja os detalhes');
  expect(screen.getByRole('button', { name: 'Cancelar' })).toBeOnTheScreen();
  await press('button', 'Ver');
  await waitFor(() =>
    expect(route()).toMatchObject({ name: 'myRequestProduct', params: { orderId: FIRST } }),
  );
  await settled();
  expect(badge()).toHaveTextContent('1');

  sandbox.state.followedOrders.set(SECOND, maria.email);
  // A background message carries only data here, yet it raises the badge from 1 to 2.
  await act(() => push.receiveInBackground({ data: { order: SECOND } }));
  expect(badge()).toHaveTextContent('2');

  // With both a product and a collection in the message, the collection decides where the tap
  // leads.
  await push.tap({ data: { product: '101000', collection: '2001' } });
  await waitFor(() => expect(route()).toMatchObject({ params: { id: '2001' } }));

  const category = sandbox.hold(CATEGORY);
  await push.tap({ data: { category: '12' } });
  await category.arrived;
  // The customer moves to another tab while the category is still being read, and the late answer
  // must not pull them away from it.
  await press('button', 'Favoritos');
  const chosen = route();
  category.release();
  await settled();
  expect(route()).toEqual(chosen);
});

test('a push token that takes long at the first start still reaches the back end', async () => {
  // The hook is rendered without the app, and the token stays pending for a simulated minute. No
  // request may go out in that time, and exactly one must follow once the token arrives.
  const recover = device.hang('push.token');
  await renderHook(useAppNotification);
  await advanceClock(60_000);
  expect(sandbox.requests('fcm/token')).toEqual([]);
  recover();
  await waitFor(() => expect(sandbox.requests('fcm/token')).toHaveLength(1));
  await settled();
});
