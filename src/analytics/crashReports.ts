import {
  crashReporter,
  type Breadcrumb,
  type CrashReporter,
  type ReportScope,
} from './vendors/crashReporter';
import { buildSettings } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';
import { withoutSecrets } from '@/utils/withoutSecrets';

const { CRASH_REPORT_DSN } = buildSettings;
const MAX_QUEUED = 100;

/**
 * The caller passes the dynamic import. The browser's small first script needs this file, and an
 * `import()` here would split the app's main chunk in two.
 */
type Library = () => Promise<typeof import('./vendors/remoteCrashReporter')>;

let reporter = CRASH_REPORT_DSN ? undefined : crashReporter;
const queue: ((reporter: CrashReporter) => void)[] = [];

/** Until the reporter has loaded, the newest reports are queued. */
function report(send: (reporter: CrashReporter) => void): void {
  if (reporter) return send(reporter);
  queue.push(send);
  if (queue.length > MAX_QUEUED) queue.shift();
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  const safe = withoutSecrets(breadcrumb);
  report((to) => to.addBreadcrumb(safe));
}

export function captureException(error: unknown, scope: ReportScope = {}): void {
  const exception = error instanceof Error ? error : new Error(String(error));
  const safe = withoutSecrets(scope);
  report((to) => to.captureException(exception, safe));
}

/** Starts crash reporting once the first screen has been painted. */
export function start(library: Library): void {
  if (CRASH_REPORT_DSN)
    requestAnimationFrame(() => clock.after(0, () => void loadReporter(library)));
}

async function loadReporter(library: Library): Promise<void> {
  try {
    const { startCrashReporter } = await library();
    const loaded = startCrashReporter(CRASH_REPORT_DSN);
    reporter = loaded;
    queue.splice(0).forEach((send) => send(loaded));
  } catch (error) {
    printError('Crash reporting did not start:', error);
  }
}
