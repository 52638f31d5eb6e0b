import { readFileSync, rmSync } from 'node:fs';
import { findBrowser } from './browser.mjs';
import { checks } from './checks.mjs';
import { installPackages, step } from './steps.mjs';
import { buildWebApp } from './webApp.mjs';

await installPackages();
const parts = await Promise.all([
  checks().then((results) => results.map(count)),
  unitTests(),
  journeys(),
]);
const all = parts.flat();
const sum = (key) => all.reduce((total, part) => total + part[key], 0);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exit(sum('failed') ? 1 : 0);

function count({ ok }) {
  return ok ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
}

/** A run that broke off before it could count still fails. */
function counted(report, ok, read) {
  try {
    const { passed, failed } = read(JSON.parse(readFileSync(report, 'utf8')));
    return { passed, failed: failed || (ok ? 0 : 1) };
  } catch {
    return { passed: 0, failed: 1 };
  }
}

async function unitTests() {
  const report = '.cache/jest.json';
  rmSync(report, { force: true });
  const { ok } = await step('unit and screen tests', 'jest', ['--json', `--outputFile=${report}`]);
  return counted(report, ok, (result) => ({
    passed: result.numPassedTests,
    failed: result.numFailedTests + result.numRuntimeErrorTestSuites,
  }));
}

async function journeys() {
  const report = '.cache/journeys.json';
  rmSync(report, { force: true });
  const [browser, app] = await Promise.all([findBrowser(), buildWebApp()]);
  if (!browser || !app.ok) return { passed: 0, failed: 1 };
  const { ok } = await step('journeys in the browser', 'playwright', ['test'], {
    CHROMIUM: browser,
    PLAYWRIGHT_JSON_OUTPUT_NAME: report,
  });
  return counted(report, ok, ({ stats }) => ({
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected,
  }));
}
