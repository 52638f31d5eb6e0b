import { cleanRecord } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { pathSegment } from '@/utils/pathSegment';

export interface Collection {
  /** Missing when there is no such collection. */
  Id?: number;
  Name?: string;
}

export async function getCollectionById(id: string | number): Promise<Collection> {
  const { data } = await apiClient.get(`catalog/pvt/collection/${pathSegment(id)}`);
  return cleanRecord<Collection>(data);
}
