import type { AxiosError } from 'axios';
import { addBreadcrumb, captureException } from '@/analytics/crashReports';
import type { ReportScope } from '@/analytics/vendors/crashReporter';

const BREADCRUMB_BODY = 300;
const EVENT_BODY = 500;

function bodyText(body: unknown, length: number): string {
  const text = typeof body === 'string' ? body : (JSON.stringify(body) ?? '');
  return text.slice(0, length);
}

function reportNetworkError({ config, message }: AxiosError): void {
  const { url, method } = config ?? {};
  addBreadcrumb({
    category: 'http',
    message: `${method?.toUpperCase()} ${url} → Network Error`,
    level: 'error',
    data: { url, method, message },
  });
}

function reportResponse(error: AxiosError, { status, data }: { status: number; data: unknown }) {
  const { url = '', method, baseURL = '' } = error.config ?? {};
  const path = url.replace(baseURL, '') || 'unknown';
  const isServerError = status >= 500;

  addBreadcrumb({
    category: 'http',
    message: `${method?.toUpperCase()} ${path} → ${status}`,
    level: isServerError ? 'error' : 'warning',
    data: {
      status,
      url: path,
      fullUrl: url,
      method,
      responseBody: bodyText(data, BREADCRUMB_BODY),
    },
  });

  // An expired token or session is routine and not worth a report.
  if (status < 400 || status === 401 || status === 403) return;

  const scope: ReportScope = {
    tags: {
      'http.status_code': String(status),
      'http.method': method?.toUpperCase() ?? 'UNKNOWN',
      'http.url': path,
    },
    extras: { 'request.url': url, 'response.status': status },
    fingerprint: [isServerError ? 'http-server-error' : 'http-client-error', String(status), path],
    level: status === 400 ? 'warning' : 'error',
  };
  if (!isServerError) {
    Object.assign(scope.extras!, {
      'request.method': method,
      'response.body': bodyText(data, EVENT_BODY),
    });
  }
  captureException(error, scope);
}

/** Reports a failed request, without its headers or body, and rejects with the same error. */
export function httpErrorReportingInterceptor(error: AxiosError): Promise<never> {
  if (error.response) reportResponse(error, error.response);
  else if (error.config) reportNetworkError(error);
  return Promise.reject(error);
}
