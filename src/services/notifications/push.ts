import { apiClient } from '../http/apiClient';
import { flag, read, record, text } from '../http/read';
import { appAccount } from '../session/appAccount';
import { pathSegment } from '@/utils/pathSegment';

export async function sendFCMToken(token: string): Promise<void> {
  // On a first start there is no app token yet, and the request would be refused and resent.
  await appAccount.handleAuth();
  await apiClient.get(`fcm/token/${pathSegment(token).replaceAll('%3A', ':')}`);
}

/** The category that a push message names. The record may arrive alone or inside a list. */
export async function getPushedCategory(id: string) {
  const { data } = await apiClient.get(`/api/catalog/pvt/category/${pathSegment(id)}`);
  return read(record({ Name: text, HasChildren: flag }), [data].flat()[0]);
}
