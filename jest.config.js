const options = {
  testEnvironment: './test/environment.js',
  setupFilesAfterEnv: ['./test/setup.ts'],
  resolver: 'react-native-reanimated/jest/resolver.js',
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@shopify|@react-navigation|htmlparser2|entities|domhandler|domutils|domelementtype|dom-serializer))',
  ],
  moduleNameMapper: {
    // Node's own HTTP, so that tests send and read real cookies.
    '^axios$': 'axios/dist/node/axios.cjs',
    // The entry that Metro takes. The compiled one lacks the types that the codegen plugin reads.
    '^react-native-pdf-renderer$': 'react-native-pdf-renderer/src',
  },
};

module.exports = {
  // Only for a test that hangs. With a cold cache on a busy machine, the longest one takes five
  // minutes, because it also waits for Babel to compile the screens that it loads lazily.
  testTimeout: 900_000,
  // On a busy machine an idle worker with a large heap needs more than the default 500 ms to exit.
  workerGracefulExitTimeout: 10_000,
  reporters: ['default', ['<rootDir>/test/reporter.js', { file: '.cache/jest.json' }]],
  projects: [
    {
      ...options,
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/{src,sandbox,scripts}/**/*.test.{ts,tsx}'],
    },
    // The purchase depends on the system: its captcha key, for one.
    { ...options, preset: 'jest-expo/ios', testMatch: ['<rootDir>/src/App.test.tsx'] },
  ],
};
