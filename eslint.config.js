const expo = require('eslint-config-expo/flat');

// The floors of the house, from the top. Imports go down, never up.
const floors = [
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
].map((floor) => [floor].flat());

const only = (floor, upper) => ({
  files: floor.map((name) => `src/${name}/**/*.{ts,tsx}`),
  ignores: ['**/*.test.*'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: [
          ...elsewhere,
          {
            regex: `^@/(${upper.flat().join('|')})(/|$)`,
            allowTypeImports: true,
            message: 'Imports go down the house, see eslint.config.js.',
          },
        ],
        paths: kit,
      },
    ],
  },
});

const elsewhere = [
  {
    regex: `^(\\.\\./)+(${floors.flat().join('|')})/`,
    message: 'Another room is reached by "@/…".',
  },
  { regex: '^axios', allowTypeImports: true, message: 'Use @/platform/http.' },
  { regex: '^yup', message: 'Use @/utils/schema, which knows the e-mail rule.' },
];

// What React Native draws as nothing in a browser, or differently from the kit.
const kit = [
  {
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
    message: 'Use the kit (@/components/Shared) or @/platform.',
  },
];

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
          message: 'A browser never hears of it: use aria-checked, aria-selected, aria-disabled…',
        },
        {
          selector: 'JSXAttribute[name.name=/^(accessibilityLiveRegion|aria-live)$/]',
          message: 'An iPhone never hears of it: use the kit’s ReadAloud.',
        },
      ],
    },
  },
  ...floors.map((floor, at) => only(floor, floors.slice(0, at))).slice(1),
  {
    files: [
      'src/platform/**',
      'src/theme/**',
      'src/utils/schema.ts',
      'src/components/Shared/Overlay/QueuedModal.tsx',
      'src/components/Shared/PlainText/*',
      'src/components/Shared/Text.tsx',
      'src/components/Shared/TextInput.tsx',
    ],
    rules: { '@typescript-eslint/no-restricted-imports': 'off' },
  },
  {
    // Mocks are made by require, and the journeys' fixtures are read from an empty pattern.
    files: ['test/**', 'e2e/**', '**/*.test.*', '**/__mocks__/**'],
    rules: { '@typescript-eslint/no-require-imports': 'off', 'no-empty-pattern': 'off' },
  },
];
