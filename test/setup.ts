import { resetClock } from './clock';

jest.mock('@/utils/clock', () => require('./clock'));

// Each mock is made when a test first imports its module: most tests never do.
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
jest.mock('@react-native-async-storage/async-storage', () => ({
  __esModule: true,
  default: require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
}));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// The preset's picture loader answers as the iPhone's does, and the tests run as Android.
jest.mock('react-native/Libraries/Image/NativeImageLoaderAndroid', () => {
  const { default: loader } = jest.requireActual(
    'react-native/Libraries/Image/NativeImageLoaderAndroid',
  );
  const getSize = async () => ({ width: 0, height: 0 });
  return { __esModule: true, default: { ...loader, getSize } };
});

// A busy machine takes longer than the second that the library waits for something to appear.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 10_000 });
  return library;
});

// The phone's own fetch does nothing here.
globalThis.fetch = nodeFetch;

// Answers come over a real network whenever they come: React draws them then, as on a phone, and
// doesn't ask that a test stands around each of them.
beforeEach(() => void (globalThis.IS_REACT_ACT_ENVIRONMENT = false));

beforeEach(() => {
  sandbox.reset();
  resetClock();
});

// Answers come over real HTTP: on a busy machine one may come too late. The first failure is printed.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
