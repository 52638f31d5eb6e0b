import {
  addBreadcrumb,
  captureException,
  init,
  reactNavigationIntegration,
} from '@sentry/react-native';
import type { CrashReporter } from './crashReporter';
import { withoutSecrets } from '@/utils/withoutSecrets';

/** Starts the library. It is larger than the shop's first screen: import this file only when needed. */
export function startCrashReporter(dsn: string): CrashReporter {
  init({
    dsn,
    environment: 'production',
    enableNativeCrashHandling: true,
    tracesSampleRate: 0.1,
    enableAutoSessionTracking: true,
    sessionTrackingIntervalMillis: 30_000,
    enableAutoPerformanceTracing: true,
    integrations: [reactNavigationIntegration()],
    // The back ends are not ours: their requests go out as the app made them.
    tracePropagationTargets: [],
    beforeBreadcrumb: (breadcrumb) =>
      breadcrumb.category === 'console' ? null : withoutSecrets(breadcrumb),
    beforeSendSpan: withoutSecrets,
    beforeSend: (event) => (event.exception ? event : null),
  });
  return {
    addBreadcrumb,
    captureException: (error, { extras, ...scope }) => {
      captureException(error, { extra: extras, ...scope });
    },
  };
}
