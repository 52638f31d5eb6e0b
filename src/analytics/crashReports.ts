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
const KEPT = 100;

/**
 * Whoever starts the reports imports it. From here, where the browser's small first script needs this
 * file, that would cut the app's own code in two.
 */
type Library = () => Promise<typeof import('./vendors/remoteCrashReporter')>;

let reporter = CRASH_REPORT_DSN ? undefined : crashReporter;
const waiting: ((reporter: CrashReporter) => void)[] = [];

/** Until the reporter has loaded, the newest reports wait for it. */
function report(tell: (reporter: CrashReporter) => void): void {
  if (reporter) return tell(reporter);
  waiting.push(tell);
  if (waiting.length > KEPT) waiting.shift();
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
    waiting.splice(0).forEach((tell) => tell(loaded));
  } catch (error) {
    printError('Crash reporting did not start:', error);
  }
}
