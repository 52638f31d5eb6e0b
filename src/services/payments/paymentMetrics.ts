import { apiClient } from '../http/apiClient';
import { printError } from '@/utils/printError';

/** Posts a metric to the proxy back end. Never rejects. */
export async function sendMetric(name: string, value: number, metaData: object): Promise<void> {
  try {
    await apiClient.post('/metrics', { name, value, metaData });
  } catch (error) {
    printError('Error sending metric:', error);
  }
}
