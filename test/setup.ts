import { resetClock } from './clock';
import { device } from './device';
import { push } from './push';
import { resetStores } from './resetStores';

jest.mock('@/utils/clock', () => require('./clock'));
// The tests start with a phone on which the app has run before.
jest.mock('@/platform/secureStore/emptyAfterReinstall', () => ({
  emptyAfterReinstall: async () => {},
}));
// Push runs through the Firebase adapter, on a stand-in for the native module.
jest.mock('@/platform/notifications/pushService', () =>
  require('@/platform/notifications/firebasePushService'),
);
jest.mock('zustand', () => require('./resetStores').trackStores(jest.requireActual('zustand')));

// These factories run only when a test imports the module, which most tests never do.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
jest.mock('react-native-reanimated', () => {
  const reanimated = jest.requireActual('react-native-reanimated');
  reanimated.setUpTests();
  return reanimated;
});
jest.mock('react-native-gesture-handler', () => {
  require('react-native-gesture-handler/jestSetup');
  return jest.requireActual('react-native-gesture-handler');
});
jest.mock('react-native-webview', () => ({ WebView: () => null }));
jest.mock('@react-native-async-storage/async-storage', () => ({
  __esModule: true,
  default: require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
}));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// The preset mocks the image loaders with a callback, and both return promises now.
const mockImageLoader = (name: string, size: unknown) => {
  const { default: loader } = jest.requireActual(`react-native/Libraries/Image/${name}`);
  return { __esModule: true, default: { ...loader, getSize: async () => size } };
};
jest.mock('react-native/Libraries/Image/NativeImageLoaderAndroid', () =>
  mockImageLoader('NativeImageLoaderAndroid', { width: 0, height: 0 }),
);
jest.mock('react-native/Libraries/Image/NativeImageLoaderIOS', () =>
  mockImageLoader('NativeImageLoaderIOS', [0, 0]),
);

// Compiling a lazily loaded screen on a busy machine takes far longer than the default second.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 60_000 });
  return library;
});

// React Native's fetch has no native side under Jest.
globalThis.fetch = nodeFetch;

// Responses arrive over real HTTP at any time, so state updates outside `act` are expected.
beforeEach(() => void (globalThis.IS_REACT_ACT_ENVIRONMENT = false));

beforeEach(() => {
  sandbox.reset();
  resetStores();
  resetClock();
  device.reset();
  push.reset();
});

// Closing the sandbox would fail the requests that the last test left, and the app would print
// those failures after Jest has stopped accepting output.
afterAll(async () => {
  resetClock();
  await sandbox.settled(20);
  // Releases the held responses.
  sandbox.reset();
  await sandbox.settled(50);
});
