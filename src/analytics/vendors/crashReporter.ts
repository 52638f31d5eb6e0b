import { recordCall } from './calls';

export interface Breadcrumb {
  category: string;
  message: string;
  level: 'error' | 'warning';
  data?: Record<string, unknown>;
}

/** The context sent with an error. */
export interface ReportScope {
  tags?: Record<string, string>;
  extras?: Record<string, unknown>;
  fingerprint?: string[];
  level?: 'error' | 'warning';
}

export interface CrashReporter {
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  captureException(error: Error, scope: ReportScope): void;
}

/** For builds without a crash-report project; the others load ./remoteCrashReporter. */
export const crashReporter: CrashReporter = {
  addBreadcrumb: (breadcrumb) => recordCall('crashReporter.addBreadcrumb', breadcrumb),
  // An error may carry its whole request, so only its text is kept.
  captureException: (error, scope) =>
    recordCall('crashReporter.captureException', String(error), scope),
};
