import { apiClient } from '../http/apiClient';
import { number, read, record, text, type ValueOf } from '../http/read';
import { pathSegment } from '@/utils/pathSegment';

const collection = record({
  /** Missing when there is no such collection. */
  Id: number,
  Name: text,
});

export async function getCollectionById(id: string | number): Promise<ValueOf<typeof collection>> {
  const { data } = await apiClient.get(`catalog/pvt/collection/${pathSegment(id)}`);
  return read(collection, data);
}
