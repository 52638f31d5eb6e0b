/*
 * Runs the vendor adapters against fake native modules and checks what arrives at the native side.
 * The mocks swap each vendor entry point for its adapter, and a Proxy per module reports every
 * method call to mockNative. One test checks the arguments, the other that a throwing vendor harms
 * neither the action nor the remaining vendors.
 */
import { NativeModules } from 'react-native';

// The adapters run on the vendors' own JavaScript, with stand-ins for the native modules. Firebase
// needs a configured native app, so its package is replaced whole.
jest.mock('../appEvents', () => require('./facebookAppEvents'));
jest.mock('../attribution', () => require('./adjust'));
jest.mock('../commerceEvents', () => require('./firebaseAnalytics'));
jest.mock('../sessionRecorder', () => require('./smartlook'));
// The factory may refer to mockNative because Jest admits names that begin with "mock"; the arrow
// function reads it only when an event is logged, after it has been assigned.
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => ({}),
  logEvent: (_: unknown, ...args: unknown[]) => mockNative('firebase.logEvent', ...args),
}));

const mockNative = jest.fn();

/**
 * Answers any property with its own name, so Param.ContentID becomes the text 'ContentID' in the
 * expected events.
 */
const names = new Proxy({}, { get: (_, name) => name });
const passive = {
  getConstants: () => ({ AppEvents: names, AppEventParams: names }),
  addListener() {},
  removeListeners() {},
};
for (const name of ['Adjust', 'FBAppEventsLogger', 'FBSettings', 'SmartlookAnalytics']) {
  NativeModules[name] = new Proxy(passive, {
    // Members of passive are used as they are and are not recorded; any other name becomes a
    // function that reports as, for example, 'Adjust.trackEvent'.
    get: (own, call: keyof typeof passive) =>
      own[call] ?? ((...args: unknown[]) => mockNative(`${name}.${call}`, ...args)),
  });
}

const cart = { value: 990, items: [{ id: '10', ean: '789', price: 990, quantity: 1 }] };

/** Reports to every vendor, and returns the result of the reported action. */
async function addToCart() {
  // Imported here, not at the top, because static imports would load the vendor packages before
  // the fake modules are in place.
  const { addedToCart } = await import('../../commerceDecorators');
  const attributionBridge = await import('../../attributionBridge');
  const { logLoginSuccess } = await import('../../customAnalyticsEvents');
  attributionBridge.start();
  attributionBridge.trackRevenue(9.9, 'BRL', 'order-1', { items: 1 });
  await logLoginSuccess('modal');
  return addedToCart(async (_products: unknown) => cart)([{ items: [{ itemId: '10' }] }]);
}

// A reset also removes the throwing implementation, which merely clearing the calls would keep.
beforeEach(() => void mockNative.mockReset());

test('events reach the native modules in the form that each one reads', async () => {
  await addToCart();
  await (await import('../../sessionRecording')).initSmartlook();

  const sale = { revenue: 9.9, currency: 'BRL', deduplicationId: 'order-1' };
  // The content id is the item's ean, 789, not its id, 10; the cart's 990 cents arrive as 9.9.
  const content = { ContentType: 'product', ContentID: '789', Currency: 'BRL' };
  for (const call of [
    ['Adjust.initSdk', expect.objectContaining({ environment: 'production' })],
    ['Adjust.trackEvent', expect.objectContaining({ ...sale, callbackParameters: ['items', '1'] })],
    ['FBSettings.initializeSDK'],
    ['FBAppEventsLogger.logEvent', 'AddedToCart', 9.9, content],
    ['firebase.logEvent', 'add_to_cart', expect.objectContaining({ value: 9.9 })],
    ['SmartlookAnalytics.setRenderingMode', expect.any(Number)],
    ['SmartlookAnalytics.start'],
  ]) {
    expect(mockNative).toHaveBeenCalledWith(...call);
  }
});

test('a vendor that throws fails neither the action nor another vendor’s event', async () => {
  mockNative.mockImplementation(() => {
    // Thrown synchronously, which is harder to contain than a rejected promise.
    throw new Error('The SDK failed');
  });
  expect(await addToCart()).toBe(cart);
  expect(mockNative).toHaveBeenCalledWith('firebase.logEvent', 'add_to_cart', expect.anything());
  // Its callers catch a rejection; a synchronous exception would fail the login.
  const { identifySmartlookUser } = await import('../../sessionRecording');
  await expect(identifySmartlookUser('1')).rejects.toThrow('The SDK failed');
});
