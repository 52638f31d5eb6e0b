/*
 * Runs the static checks, the unit tests and the browser journeys side by side, and reduces each
 * to a pair of passed and failed counts. The two test runners write JSON reports under .cache,
 * which are read back once they end. The sums of all pairs decide the last line printed and the
 * exit code.
 */
import { readFileSync, rmSync } from 'node:fs';
import { findTestBrowser } from './browser.mjs';
import { checks } from './checks.mjs';
import { installPackages, step } from './steps.mjs';
import { buildWebApp, checkStartSize } from './webApp.mjs';

// `npm test -- <pattern>` runs only the test files whose path matches, and skips the static checks.
const patterns = process.argv.slice(2);
const NONE = { passed: 0, failed: 0 };
const FAILED = { passed: 0, failed: 1 };

await installPackages();
/**
 * Each entry is one pair or a list of pairs, which `flat` below merges into a single list.
 */
const parts = await Promise.all([
  patterns.length ? [] : checks().then((results) => results.map(count)),
  unitTests(),
  journeys(),
]);
const all = parts.flat();
const sum = (key) => all.reduce((total, part) => total + part[key], 0);
if (!sum('passed') && !sum('failed')) console.log(`No test file matches ${patterns.join(' ')}.`);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
// A run in which nothing passed also exits with 1, so a mistyped pattern is not taken for success.
process.exit(sum('failed') || !sum('passed') ? 1 : 0);

function count({ ok }) {
  return ok ? { passed: 1, failed: 0 } : FAILED;
}

/** Reads a runner's JSON report. A run that crashed or exited with an error counts as failed. */
function countReport(report, ok, read) {
  try {
    const { passed, failed } = read(JSON.parse(readFileSync(report, 'utf8')));
    // The exit code counts only when the report shows no failure: 12 passed and 0 failed with a
    // bad exit becomes 12 and 1, while 3 reported failures stay 3.
    return { passed, failed: failed || (ok ? 0 : 1) };
  } catch {
    return FAILED;
  }
}

async function unitTests() {
  const report = '.cache/jest.json';
  // An old report would otherwise be counted if the runner died before writing a new one.
  rmSync(report, { force: true });
  // A pattern may match journeys only, and Jest would then exit with an error for having no tests.
  const filter = patterns.length ? ['--passWithNoTests', ...patterns] : [];
  const { ok } = await step('unit and screen tests', 'jest', ['--maxWorkers=50%', ...filter]);
  return countReport(report, ok, (totals) => totals);
}

async function hasMatchingJourneys() {
  const options = ['test', '--list', '--reporter=list', '--pass-with-no-tests', ...patterns];
  const { output } = await step('listing journeys', 'playwright', options);
  return !output.includes('Total: 0 tests');
}

async function journeys() {
  // Listing first spares the web build when no journey matches. If the listing itself fails, its
  // output lacks the zero total, so the journeys still run and report the fault.
  if (patterns.length && !(await hasMatchingJourneys())) return NONE;
  const report = '.cache/journeys.json';
  rmSync(report, { force: true });
  const [browser, app] = await Promise.all([findTestBrowser(), buildWebApp()]);
  if (!browser || !app.ok) return FAILED;
  const startSize = patterns.length ? NONE : count(checkStartSize());
  const { ok } = await step('journeys in the browser', 'playwright', ['test', ...patterns], {
    CHROMIUM: browser,
    PLAYWRIGHT_JSON_OUTPUT_NAME: report,
  });
  const tests = countReport(report, ok, ({ stats, suites }) => {
    suites.forEach(printRetried);
    // Flaky tests passed on a retry, so they count as passed and are printed instead.
    return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
  });
  return [startSize, tests];
}

/**
 * Suites nest, so the function calls itself for the inner ones. The first result holds the error
 * of the failed first try.
 */
function printRetried({ specs = [], suites = [] }) {
  for (const { file, line, title, tests } of specs) {
    const retried = tests.find(({ status }) => status === 'flaky');
    if (!retried) continue;
    const [reason] = (retried.results[0].error?.message ?? '').split('\n');
    console.log(`! needed its second try: e2e/${file}:${line} ${title}\n    ${reason}`);
  }
  suites.forEach(printRetried);
}
