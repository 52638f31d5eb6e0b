import { step } from './steps.mjs';

/** Types for the phone and the browser, lint and format, side by side. */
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
    step('format', 'prettier', ['--check', '.', '--cache', '--cache-location=.cache/prettier']),
  ]);
