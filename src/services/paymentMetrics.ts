import { apiClient } from './http/apiClient';

/** Tells the proxy back end a number and what belongs to it. Never fails. */
export async function sendMetric(name: string, value: number, metaData: object): Promise<void> {
  try {
    await apiClient.post('/metrics', { name, value, metaData });
  } catch (error) {
    // The error itself carries the whole request.
    console.error('Error sending metric:', String(error));
  }
}
