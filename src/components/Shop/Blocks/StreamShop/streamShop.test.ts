/*
 * Feeds the message handlers JSON in the shape that the carousel page and the player send, and
 * checks which operations of a mocked `live` object they call. The player's URL, the carousel's
 * HTML and the script injected into the player are checked directly, without rendering a
 * component. Several results depend on time, so those tests move it with `advanceClock` and assert
 * before and after a guard or delay runs out.
 */
import { Linking, Share } from 'react-native';
import { advanceClock } from '../../../../../test/advanceClock';
import { createGuards, handleCarouselMessage, handlePlayerMessage } from './liveMessages';
import { carouselPage, PLAYER_SCRIPT } from './livePages';
import { playerUrlOf } from './liveUrls';
import { buildSettings } from '@/config/environmentConstants';

const SERVICE = buildSettings.STREAMSHOP_WEB_URL;

/**
 * Each call makes new guards, so an action that one test has just done cannot hold back the same
 * action in the next. `bridge` and `player` share one `live`, and therefore a message from one
 * page can block a message from the other.
 */
function setUp() {
  const live = {
    guards: createGuards(),
    markLoaded: jest.fn(),
    openPlayer: jest.fn(),
    closePlayer: jest.fn(),
    goToCart: jest.fn(),
    addVideoProductToCart: jest.fn(),
  };
  return {
    live,
    bridge: (type: string, info: object) =>
      handleCarouselMessage(JSON.stringify({ __streamshop__: true, type, info }), live),
    player: (action: string, data?: object) =>
      handlePlayerMessage(JSON.stringify({ from: 'STREAMSHOP', action, data }), live),
    // Product ids in the order of the calls, which shows both what was added and what was dropped.
    added: () => live.addVideoProductToCart.mock.calls.map(([{ productId }]) => productId),
  };
}

test('a tap that arrives as two messages adds once, and actions are a second apart', async () => {
  const { bridge, player, added } = setUp();
  const tap = { action: 'addProductToCart', data: { cartItem: { product: { id: 7 } } } };
  // The numeric id 7, nested in `data.cartItem.product`, comes out as the string '7'. With no time
  // passing, the second message of the tap and the player's 8 are dropped, while the carousel's 9
  // still passes because it is a different product.
  bridge('addProductToCart', tap);
  bridge('EVENT', tap);
  player('addToCart', { productId: '8' });
  bridge('addProductToCart', { productId: '9' });
  expect(added()).toEqual(['7', '9']);

  // After a full second even 7 is accepted again. This message also shows that the id is found one
  // level down, in `product`.
  await advanceClock(1000);
  player('addToCart', { product: { productId: '7' } });
  expect(added()).toEqual(['7', '9', '7']);
});

test('two checkout actions close the player and open the cart once', async () => {
  const { live, player } = setUp();
  player('checkout');
  player('checkout');
  // The cart opens after a delay, not within the handler, so nothing may have been called yet.
  expect(live.goToCart).not.toHaveBeenCalled();
  await advanceClock(300);
  expect(live.closePlayer).toHaveBeenCalledTimes(1);
  expect(live.goToCart).toHaveBeenCalledTimes(1);
});

test('without the messenger a video goes to the share sheet, once in two seconds', async () => {
  // The rejection is what sends the handler on to the share sheet.
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app'));
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' } as never);
  const { player } = setUp();
  player('shareVideo', { slug: 'a' });
  player('shareVideo', { slug: 'b' });
  // The sheet opens only after the rejected promise has been handled, so pending promises need a
  // turn first.
  await advanceClock(0);
  expect(sheet.mock.calls).toEqual([
    [{ title: 'Vídeo', message: `Confira este vídeo: Vídeo\n${SERVICE}/norv/video/a` }],
  ]);
});

// The third case keeps its `false`: the mere presence of the parameter's name leaves the URL as it
// is. In the fourth, the service's address is only in the query of another host, which does not
// count.
test.each([
  [`${SERVICE}/v`, `${SERVICE}/v?usePostMessage=true`],
  [`${SERVICE}/v?a=1`, `${SERVICE}/v?a=1&usePostMessage=true`],
  [`${SERVICE}/v?usePostMessage=false`, `${SERVICE}/v?usePostMessage=false`],
  [`https://other.example/?x=${SERVICE}`, undefined],
  ['javascript:alert(1)', undefined],
])('the player opens %s as %s', (url, expected) => {
  expect(playerUrlOf(url)).toBe(expected);
});

test('texts of the home document cannot add markup to the carousel page', () => {
  // Closes an attribute and its tag before the script. It is passed in each text field, so
  // escaping only some of them fails the test.
  const hostile = '"><script>steal()</script>';
  const sizes = {
    paddingH: 16,
    aspectRatio: '9/16',
    videosWidthPx: 160,
    gapPx: 12,
    borderRadiusPx: 16,
  };
  const html = carouselPage({
    ...sizes,
    theme: hostile,
    useActiveVideosFrom: hostile,
    slugs: [hostile],
  });
  expect(html).not.toContain('<script>steal');
  expect(html).toContain('height="300px"');
});

test("the player's script relays only the messages of the service's origin", () => {
  const window = { addEventListener: jest.fn(), ReactNativeWebView: { postMessage: jest.fn() } };
  const document = { addEventListener() {}, createElement: () => ({}), head: { append() {} } };
  // The script's free names become parameters, so it runs against these stubs. The `setTimeout`
  // stub drops its callback, and no timer outlives the test.
  new Function('window', 'document', 'setTimeout', PLAYER_SCRIPT)(window, document, () => {});
  // Takes the script's first `window` listener to be the one for messages; registering another
  // before it would break this test.
  const [, receive] = window.addEventListener.mock.calls[0];
  // 'null' is the origin that browsers report for opaque documents, such as sandboxed frames. The
  // action repeats the origin, so the relayed text tells which sender got through.
  for (const origin of ['https://other.example', 'null', new URL(SERVICE).origin]) {
    receive({ origin, data: { from: 'STREAMSHOP', action: origin } });
  }
  const relayed = window.ReactNativeWebView.postMessage.mock.calls.map(([text]) =>
    JSON.parse(text),
  );
  expect(relayed).toEqual([{ from: 'STREAMSHOP', action: new URL(SERVICE).origin }]);
});
