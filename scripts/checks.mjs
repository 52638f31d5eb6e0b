import { step } from './steps.mjs';

/** Runs the static checks in parallel. */
export const checks = () =>
  Promise.all([
    step('types for the phone', 'tsc', ['-p', 'tsconfig.json']),
    step('types for the browser', 'tsc', ['-p', 'tsconfig.web.json']),
    step('lint', 'eslint', [
      '.',
      '--max-warnings=0',
      '--cache',
      '--cache-strategy=content',
      '--cache-location=.cache/eslint',
    ]),
    step('unused files, packages and exports', 'knip', [
      '--include',
      'files,dependencies,unlisted,exports,types',
    ]),
    step('code that only tests use', 'knip', ['--production', '--config', 'knip.production.json']),
    step('format', 'prettier', ['--check', '.', '--cache', '--cache-location=.cache/prettier']),
  ]);
