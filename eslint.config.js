/**
 * Enforces the layering of src/ and the use of the project's own wrappers through lint rules. The
 * list of layers becomes one config object for each folder, which bans imports from the layers
 * above it along with the general import bans. Objects further down switch those bans off for the
 * wrapper files and add narrower rules. ESLint applies the objects in order, and a later one that
 * sets the same rule replaces its options instead of merging them, so the order of the exported
 * array matters.
 */
const expo = require('eslint-config-expo/flat');

// The layers of src/, from the top. A layer may import only from itself and the layers below it.
const layers = [
  ['App', 'startUp'],
  'routes',
  'components/Pages',
  'components/Shop',
  'contexts',
  'components/Shared',
  'stores',
  'navigation',
  ['services', 'analytics'],
  'theme',
  'platform',
  'utils',
  'config',
].map((layer) => [layer].flat());

// components/Shared holds the UI components that wrap native views.
const MAY_IMPORT_NATIVE_PACKAGES = ['platform', 'analytics', 'components/Shared'];

/**
 * The lookahead lets `react-native-safe-area-context` through while `react-native-svg` is caught.
 * Plain `react-native` and `expo` don't match, since the pattern needs a hyphen after them.
 */
const nativePackages = {
  // Safe-area insets are plain layout values, the same on every platform.
  regex:
    '^(expo-|@expo/|react-native-(?!safe-area-context)|@react-native(-|/)|@sentry/|@google-cloud/)',
  allowTypeImports: true,
  message:
    'Import native packages only in src/platform, src/analytics or a wrapper in src/components/Shared.',
};

/**
 * `../../stores/useForm` is caught but `../Button` passes, because only a path that climbs
 * straight into a folder named in `layers` matches.
 */
const everywhere = [
  {
    regex: `^(\\.\\./)+(${layers.flat().join('|')})/`,
    message: 'Import from another top-level folder with "@/…".',
  },
  { regex: '^axios', allowTypeImports: true, message: 'Use @/platform/http.' },
  { regex: '^yup', message: 'Use @/utils/schema, which has the e-mail rule.' },
];

// These do nothing in a browser, or have a replacement among the shared components.
const reactNativeExports = {
  name: 'react-native',
  importNames: [
    'Alert',
    'BackHandler',
    'Modal',
    'Platform',
    'PermissionsAndroid',
    'Text',
    'TextInput',
  ],
  message: 'Use @/components/Shared or @/platform.',
};

/**
 * Only `useForm` is banned, so the package's other exports can still be imported directly.
 */
const hookForm = {
  name: 'react-hook-form',
  importNames: ['useForm'],
  message: 'Use @/stores/useForm, which empties the form when the customer leaves.',
};

const reactLazy = {
  name: 'react',
  importNames: ['lazy'],
  message: 'It keeps a failed import for good. Import through @/stores/useLoad.',
};

/**
 * Puts the bans for one folder into a single rule entry, because a second entry for the same files
 * would replace the first. `layersAbove` holds groups of folder names, so it is flattened before
 * use.
 */
function importRules(folder, layersAbove) {
  const patterns = [...everywhere];
  if (!MAY_IMPORT_NATIVE_PACKAGES.includes(folder)) patterns.push(nativePackages);
  if (layersAbove.length) {
    // For `components/Pages` the regex is `^@/(App|startUp|routes)(/|$)`: `@/routes/x` is an
    // error, `@/stores/x` is not. Folders that share a layer, such as `services` and `analytics`,
    // may import each other.
    patterns.push({
      regex: `^@/(${layersAbove.flat().join('|')})(/|$)`,
      allowTypeImports: true,
      message: 'A layer must not import from a layer above it; see eslint.config.js.',
    });
  }
  // The second glob covers a layer that is a single file, such as `src/App.tsx`.
  return {
    files: [`src/${folder}/**/*.{ts,tsx}`, `src/${folder}.tsx`],
    ignores: ['**/*.test.*'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns, paths: [reactNativeExports, hookForm, reactLazy] },
      ],
    },
  };
}

// The ban on `withOrderFormLock` uses the core `no-restricted-imports`, not the TypeScript
// variant, so it adds to the folder's bans instead of replacing them.
module.exports = [
  { ignores: ['dist', 'android', 'ios', '.cache', '.expo', 'test-results', '**/*.json'] },
  ...expo,
  {
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      'import/no-unresolved': 'off',
      'import/order': ['error', { 'newlines-between': 'never' }],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'JSXAttribute[name.name=/^accessibility(State|Value)$/]',
          message: 'Browsers ignore this prop: use aria-checked, aria-selected, aria-disabled…',
        },
        {
          selector: 'JSXAttribute[name.name=/^(accessibilityLiveRegion|aria-live)$/]',
          message: 'iOS ignores this prop: use ReadAloud from @/components/Shared.',
        },
        {
          selector:
            'JSXOpeningElement[name.name="LinearGradient"] JSXAttribute[name.name="id"] Literal',
          message:
            'Use useId: a browser takes the first gradient of that id, and may draw nothing while its screen is hidden.',
        },
      ],
    },
  },
  ...layers.flatMap((layer, at) => layer.map((folder) => importRules(folder, layers.slice(0, at)))),
  {
    // These files wrap the restricted imports.
    files: [
      'src/platform/**',
      'src/utils/schema.ts',
      'src/stores/useForm.ts',
      'src/components/Shared/Overlay/QueuedModal.tsx',
      'src/components/Shared/PlainText/*',
      'src/components/Shared/Text.tsx',
      'src/components/Shared/TextInput.tsx',
    ],
    rules: { '@typescript-eslint/no-restricted-imports': 'off' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/contexts/Cart/turns.ts', '**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: '@/services/checkout/orderFormLock',
          importNames: ['withOrderFormLock'],
          message: 'Use inPlacementTurn, which keeps the order of waiting.',
        },
      ],
    },
  },
  {
    // An HTTP error object holds the request's headers and body, including tokens.
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*', 'src/utils/printError.ts'],
    rules: {
      'no-restricted-properties': [
        'error',
        ...['error', 'warn'].map((property) => ({
          object: 'console',
          property,
          message: 'Use printError from @/utils/printError.',
        })),
      ],
    },
  },
  {
    // Jest mocks need `require`, and Playwright fixtures take an empty destructuring pattern.
    files: ['test/**', 'e2e/**', '**/*.test.*', '**/__mocks__/**'],
    rules: { '@typescript-eslint/no-require-imports': 'off', 'no-empty-pattern': 'off' },
  },
];
