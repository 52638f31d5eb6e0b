const ReactNativeEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');

/** React Native's Jest environment, with a separate sandbox for every test file. */
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    const { createSandbox } = await import('../sandbox/createSandbox.ts');
    this.global.sandbox = await createSandbox();
    this.global.nodeFetch = fetch;
    // Pending app timers must neither keep the process alive nor run after the file's last test.
    for (const start of ['setTimeout', 'setInterval']) {
      const real = this.global[start];
      this.global[start] = (run, ...rest) =>
        real((...args) => this.isFinished || run(...args), ...rest).unref();
    }
    // The app reads the address when its settings load.
    this.global.process.env.EXPO_PUBLIC_SANDBOX_ORIGIN = this.global.sandbox.origin;
  }

  async teardown() {
    this.isFinished = true;
    await this.global.sandbox?.close();
    await super.teardown();
  }
};
