import { spawn } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, resolve } from 'node:path';

// This file runs on the machine's Node. Its child processes run on the project's own (the `node`
// package), which is first on the PATH.
const env = {
  ...process.env,
  PATH: [resolve('node_modules/.bin'), process.env.PATH].join(delimiter),
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};

/** Gradle and Xcode bundle the phone app without the browser build's tree shaking. */
export const PHONE_BUNDLE_ENV = {
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '0',
  EXPO_UNSTABLE_TREE_SHAKING: '0',
};

const running = new Map();

/**
 * Runs a command with a progress line, and prints its output only when it fails. A command that takes
 * longer than `timeout` ms fails.
 */
export async function step(title, command, args = [], extraEnv = {}, timeout = undefined) {
  const started = Date.now();
  const seconds = () => `${((Date.now() - started) / 1000).toFixed(1)} s`;
  running.set(title, seconds);
  const heartbeat = setInterval(() => {
    if (running.keys().next().value !== title) return;
    console.log(`  … ${[...running].map(([name, time]) => `${name} (${time()})`).join(', ')}`);
  }, 10_000);
  try {
    const { code, output } = await run(command, args, extraEnv, timeout);
    console.log(`${code ? '✗' : '✓'} ${title} (${seconds()})`);
    if (code) console.log(output);
    return { ok: code === 0, output };
  } finally {
    clearInterval(heartbeat);
    running.delete(title);
  }
}

function run(command, args, extraEnv, timeout) {
  return new Promise((done) => {
    const child = spawn(command, args, { env: { ...env, ...extraEnv }, timeout });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('error', (error) => done({ code: 1, output: error.message }));
    child.on('close', (code) => {
      if (child.killed) output += `Stopped after ${timeout / 1000} s.`;
      done({ code: code ?? 1, output });
    });
  });
}

/** Runs a command in the foreground until it ends. */
export function foreground(command, args, extraEnv = {}) {
  const child = spawn(command, args, { env: { ...env, ...extraEnv }, stdio: 'inherit' });
  child.on('close', (code) => process.exit(code ?? 1));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
}

export async function must(title, command, args, extraEnv) {
  const result = await step(title, command, args, extraEnv);
  if (!result.ok) process.exit(1);
  return result;
}

export async function installPackages() {
  const changed = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0);
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return;
  const flags = ['--no-audit', '--no-fund', '--loglevel=error'];
  await must('installing packages', 'npm', ['install', ...flags]);
}
