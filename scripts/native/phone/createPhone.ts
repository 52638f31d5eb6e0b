import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { createNativeModules, type Functions } from './nativeModules.ts';
import { createRenderer } from './renderer.ts';

class EventEmitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  emit() {}
}
class SharedObject extends EventEmitter {}

/**
 * A bare JavaScript engine with stand-ins for an Android phone's native side. React Native, its
 * renderer and touch system, Expo and all packages are the real ones.
 */
export function createPhone(origin: string, onError: (error: unknown) => void) {
  const context = vm.createContext({});
  /** React Native replaces the engine's `Promise`, and the app checks for its instances. */
  const promise = vm.runInContext('(value) => Promise.resolve(value)', context);
  const callable = new Map<string, () => Functions>();
  const emit = (event: string, payload: unknown) =>
    callable.get('RCTDeviceEventEmitter')!().emit(event, payload);
  const renderer = createRenderer();
  const modules = createNativeModules({ promise, emit, renderer });

  Object.assign(vm.runInContext('globalThis', context), {
    atob,
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    requestAnimationFrame: (draw: (ms: number) => void) =>
      setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    // A build with the sandbox's settings takes the sandbox's address from here.
    location: { origin },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: () => Functions) => callable.set(name, get),
    RN$handleException: (error: unknown) => (onError(error), true),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    nativeModuleProxy: modules,
    nativeFabricUIManager: modules.nativeFabricUIManager,
    __workletsModuleProxy: modules.worklets,
    __reanimatedModuleProxy: modules.reanimated,
    expo: {
      modules,
      EventEmitter,
      NativeModule: EventEmitter,
      SharedObject,
      SharedRef: SharedObject,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  });

  return {
    renderer,
    start(bundle: string) {
      vm.runInContext(readFileSync(bundle, 'utf8'), context, { filename: bundle });
      callable.get('AppRegistry')!().runApplication('main', { rootTag: 1, initialProps: {} });
    },
    openLink: (url: string) => emit('url', { url }),
  };
}
