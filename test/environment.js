const ReactNativeEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');

/** React Native's environment, with a sandbox of its own for every test file. */
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    const { createSandbox } = await import('../sandbox/createSandbox.ts');
    this.global.sandbox = await createSandbox();
    this.global.nodeFetch = fetch;
    // What the app still means to do later mustn't keep a finished test alive.
    for (const start of ['setTimeout', 'setInterval']) {
      const real = this.global[start];
      this.global[start] = (...told) => real(...told).unref();
    }
    // The app reads the address when its settings load.
    this.global.process.env.EXPO_PUBLIC_SANDBOX_ORIGIN = this.global.sandbox.origin;
  }

  async teardown() {
    await this.global.sandbox?.close();
    await super.teardown();
  }
};
