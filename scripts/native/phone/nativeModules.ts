/*
 * Stands in for the native side of an Android phone, so that the app's JavaScript can run in Node.
 * An outer proxy looks up a module by name, and an inner one around that module answers calls to
 * functions that are not defined here. Both key-value stores live in memory and start empty with
 * each call of createNativeModules. Network requests really go out through fetch, and their
 * answers return as events through `emit`, not as results.
 */
import type { createRenderer } from './renderer.ts';

export type Functions = Record<string, any>;
type Callback = (error: unknown, result?: unknown) => void;

interface Engine {
  /** Creates a promise of the app's own engine. */
  promise(value: unknown): unknown;
  /**
   * Passes on one payload, so an event with several values carries them in an array.
   */
  emit(event: string, payload: unknown): void;
  renderer: ReturnType<typeof createRenderer>;
}

const SCREEN = { width: 412, height: 915, scale: 2.6, fontScale: 1, densityDpi: 420 };
const INSETS = { top: 24, left: 0, right: 0, bottom: 24 };

/** Functions that the app calls without needing their result, so that their names are not printed. */
const RESULT_NOT_NEEDED: Record<string, RegExp> = {
  AccessibilityInfo: /^(announceForAccessibility|isReduceMotionEnabled)$/,
  Appearance: /^addListener$/,
  AppState: /^getCurrentAppState$/,
  BlobModule: /^(addNetworkingHandler|createFromParts)$/,
  ExpoImage: /^prefetch$/,
  ExpoLocalAuthentication: /^getEnrolledLevelAsync$/,
  ExpoLocation: /^(getForegroundPermissions|requestForegroundPermissions|getCurrentPosition)Async$/,
  ExpoNotificationChannelManager: /^setNotificationChannelAsync$/,
  ExpoNotificationPermissionsModule: /^requestPermissionsAsync$/,
  ExpoNotificationsHandlerModule: /^addListener$/,
  ExpoObserve: /^(addListener|getIntegrations)$/,
  ExpoSplashScreen: /^(hide|preventAutoHideAsync)$/,
  ImageLoader: /^getSize$/,
  KeyboardController: /Listeners?$|^(preload|setDefaultMode|setInputMode|viewPositionInWindow)$/,
  nativeFabricUIManager: /^(dispatchCommand|suspendOnActiveViewTransition|unstable_\w+)$/,
  NativeAnimatedModule: /^queueAndExecuteBatchedOperations$/,
  NativeDOMCxx: /^(getBoundingClientRect|linkRootNode|measure|setNativeProps)$/,
  reanimated: /FeatureFlag$|EventHandler$|^markNodeAsRemovable$/,
  RNCNetInfo: /^addListener$/,
  RNGestureHandlerModule: /GestureHandler|^(configureRelations|flushOperations|install\w+)$/,
  SoundManager: /^playTouchSound$/,
  StatusBarManager: /^set/,
  worklets: /^create|FeatureFlag$|^(getUIRuntimeHolder|runOnUISync|scheduleOnUI)$/,
};

/**
 * The native modules by their names. Of each module only some functions are defined here. Every other
 * one returns a promise of an empty object, and its name is printed, because the app may need more.
 */
export function createNativeModules({ promise, emit, renderer }: Engine): Functions {
  const stored = new Map<string, string>();
  const secrets = new Map<string, string>();
  // Shapes a module that offers its values through getConstants. With an empty object it also
  // serves as the base of modules that are not listed below.
  const constants = (values: object) => ({ getConstants: () => values });

  // Answers with three events that carry the request's id, by which the app matches them to its
  // request. The completion event has to come last, after the status, headers and text have been
  // delivered.
  async function sendRequest(
    method: string,
    url: string,
    id: number,
    headers: Record<string, string>,
    { string: body }: { string?: string },
  ) {
    const response = await fetch(url, { method, headers, body });
    const text = await response.text();
    const cookies = response.headers.getSetCookie().join(', ');
    // Headers yield one entry for each cookie, and fromEntries would keep just the last. Joining
    // them keeps them all: a=1 and b=2 arrive as "a=1, b=2".
    const received = { ...Object.fromEntries(response.headers), 'set-cookie': cookies };
    emit('didReceiveNetworkResponse', [id, response.status, received, url]);
    emit('didReceiveNetworkData', [id, text]);
    emit('didCompleteNetworkResponse', [id, '', false]);
  }

  const modules: Record<string, Functions> = {
    DeviceInfo: constants({
      Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
    }),
    RNCSafeAreaContext: constants({
      initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...SCREEN } },
    }),
    ExpoApplication: { nativeApplicationVersion: '99.0.0', nativeBuildVersion: '1000' },
    IntentAndroid: { getInitialURL: () => promise(null) },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    NativeDOMCxx: { getParentNode: renderer.parentOf },
    nativeFabricUIManager: renderer.native,
    Networking: { sendRequest },
    RNCNetInfo: {
      getCurrentState: () => promise({ type: 'wifi', isConnected: true, details: {} }),
    },
    PlatformLocalStorage: {
      getAllKeys: (done: Callback) => done(null, [...stored.keys()]),
      multiGet(keys: string[], done: Callback) {
        // A key that is not stored still gets a pair, with null as its value, so the result has
        // one pair for each requested key, in the same order.
        const pairs = keys.map((key) => [key, stored.get(key) ?? null]);
        done(null, pairs);
      },
      multiSet(pairs: [string, string][], done: Callback) {
        for (const [key, value] of pairs) stored.set(key, value);
        done(null);
      },
      multiRemove(keys: string[], done: Callback) {
        for (const key of keys) stored.delete(key);
        done(null);
      },
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: (key: string) => promise(secrets.get(key) ?? null),
      // The value comes before the key here, unlike in Map.set. `void` drops the Map that `set`
      // returns, so the promise resolves to undefined.
      setValueWithKeyAsync: (value: string, key: string) => promise(void secrets.set(key, value)),
      deleteValueWithKeyAsync: (key: string) => promise(void secrets.delete(key)),
    },
    // Animated values keep their first value, because there is no UI thread.
    worklets: { synchronizableGetDirty: () => false },
  };

  // Shared by all modules, so each missing function is printed once, however often it is called.
  const printed = new Set<string>();
  function complete(name: string, defined: Functions): Functions {
    return new Proxy(defined, {
      get(_, key) {
        // Symbols are looked up on the module itself, because the language reads them for its own
        // purposes and must not get a made-up function.
        if (typeof key === 'symbol' || key in defined) return Reflect.get(defined, key);
        // Some are constructors, which arrow functions can't be.
        return function () {
          // StatusBarManager, for example, is not defined below: a call to its setStyle matches
          // /^set/ and stays silent, while getHeight would be printed.
          const title = `${name}.${key}`;
          if (!RESULT_NOT_NEEDED[name]?.test(key) && !printed.has(title)) {
            printed.add(title);
            console.log(`The app calls ${title}, which scripts/native/phone does not define.`);
          }
          // Called with `new`, the function also yields this promise, because an object that a
          // constructor returns replaces `this`.
          return promise({});
        };
      },
    });
  }

  return new Proxy(modules, {
    get(_, key) {
      const name = String(key);
      // Only development builds have this module.
      if (name === 'EXDevLauncher') return undefined;
      // A flag that this module doesn't have keeps its default.
      if (name === 'NativeReactNativeFeatureFlagsCxx') return {};
      // An unknown name still gives a usable module, so looking it up does not fail. The proxy is
      // made anew at each lookup: two lookups of a listed module share its functions but are not
      // the same object.
      return complete(name, modules[name] ?? constants({}));
    },
  });
}
