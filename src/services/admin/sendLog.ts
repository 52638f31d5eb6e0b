/*
 * Turns anything that was caught into a record and posts it to the log. errorLogRecord picks one
 * of two strategies, for HTTP errors or for the rest, which supply the type and the metadata. The
 * finished record passes through withoutSecrets before sendLog posts it.
 */
import type { AxiosError } from 'axios';
import { apiClient } from '../http/apiClient';
import { installedVersion } from '@/platform/appVersion/installedVersion';
import { environmentConstants } from '@/config/environmentConstants';
import { isHttpError } from '@/platform/http';
import { withoutSecrets } from '@/utils/withoutSecrets';
import { printError } from '@/utils/printError';
import { clock } from '@/utils/clock';

/**
 * Anything can be thrown, so every field may be missing.
 */
type Caught = Partial<AxiosError>;

/** Logs only the request's URL: headers, parameters and body hold tokens and passwords. */
const HttpErrorStrategy = {
  isApplicable: isHttpError,
  getType: () => 'http',
  getMetadata({ config, response }: Caught) {
    const { method, baseURL, url, timeout } = config ?? {};
    // A timeout has no response; the empty default gives undefined fields instead of a TypeError.
    const { data, headers, status, statusText } = response ?? {};
    return {
      config: { method, baseURL, url, timeout },
      response: {
        data,
        headers: headers && { ...headers, 'set-cookie': undefined },
        status,
        statusText,
      },
    };
  },
};

const GeneralErrorStrategy = {
  getType: () => 'general',
  getMetadata: ({ name, message }: Caught) => ({ name, message }),
};

function errorLogRecord(error: Caught, tag?: string) {
  const strategy = HttpErrorStrategy.isApplicable(error) ? HttpErrorStrategy : GeneralErrorStrategy;
  const device = { platform: 'android', appVersion: installedVersion };
  // Masking the whole record also covers the message and the stack, which can quote a secret.
  return withoutSecrets({
    name: error.name,
    message: error.message,
    tag,
    type: strategy.getType(),
    stack: error.stack,
    metadata: { device, ...strategy.getMetadata(error) },
    timestamp: clock.now(),
  });
}

/** Sends an error to the admin back end's log in the background. Never throws. */
export function sendLog(error: unknown, tag?: string): void {
  // Declared outside post so that the catch can name the error; it stays undefined if building the
  // record failed.
  let record: ReturnType<typeof errorLogRecord> | undefined;
  // Being async, it turns an error thrown while building the record into a rejection, which the
  // catch below handles.
  const post = async () => {
    record = errorLogRecord(error ?? {}, tag);
    await apiClient.post(`${environmentConstants.ADMIN_API}/super-app/superapp-logs`, record);
  };
  post().catch(() => printError(`Error sending log: ${record?.name}`, record?.message));
}
