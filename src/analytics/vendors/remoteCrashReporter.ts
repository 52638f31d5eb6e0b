import {
  addBreadcrumb,
  captureException,
  init,
  reactNavigationIntegration,
} from '@sentry/react-native';
import type { CrashReporter } from './crashReporter';
import { withoutSecrets } from '@/utils/withoutSecrets';

/** Starts Sentry. It is larger than the first bundle, so import this file lazily. */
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
    // The back ends are not ours, so no tracing headers are added to their requests.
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
