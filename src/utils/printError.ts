import { withoutSecrets } from './withoutSecrets';

/**
 * Writes a failure to the console with its message and HTTP status only. An HTTP error object
 * holds the request's headers and body, so it is never printed itself.
 */
export function printError(context: string, error?: unknown): void {
  const { message = error, response } = Object(error) as {
    message?: unknown;
    response?: { status?: number };
  };
  const details = [typeof message === 'string' && withoutSecrets(message), response?.status];
  console.error(context, ...details.filter(Boolean));
}
