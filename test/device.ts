type NativeCall =
  | `push.${'permission' | 'register' | 'token' | 'subscribe' | 'launchMessage'}`
  | `secureStore.${'get' | 'set' | 'delete'}`
  | `location.${'permission' | 'position'}`
  | `photos.${'cameraPermission' | 'camera' | 'library'}`
  | 'clipboard.copy'
  | 'network.state';

const faults = new Map<NativeCall, () => Promise<void>>();

/** Makes the stand-ins for native modules fail. Each method returns a function that ends the fault. */
export const device = {
  refuse(call: NativeCall): () => void {
    faults.set(call, () => Promise.reject(new Error(`The device refused ${call}`)));
    return () => void faults.delete(call);
  },

  /** Calls stay pending until the fault ends. */
  hang(call: NativeCall): () => void {
    let release: () => void;
    const released = new Promise<void>((resolve) => (release = resolve));
    faults.set(call, () => released);
    return () => {
      faults.delete(call);
      release();
    };
  },

  reset: () => faults.clear(),
};

/** Wraps a function of a stand-in (`__mocks__` in src/platform) so that `device` can make it fail. */
export const nativeCall =
  <Args extends unknown[], Result>(call: NativeCall, run: (...args: Args) => Result) =>
  async (...args: Args): Promise<Result> => {
    const fault = faults.get(call);
    if (fault) await fault();
    return run(...args);
  };
