import { cleanList, cleanRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/** What a listing can be narrowed by, such as the colour. */
export interface FilterGroup {
  Name: string;
  FieldId: string;
  Values: FilterValue[];
}

export interface FilterValue {
  /** Of a category's filters "facet/value", as the search takes it. */
  FieldValueId: string;
  /** The label, which is also what the products themselves say. */
  Value: string;
}

interface Facet {
  hidden?: boolean;
  type?: string;
  key: string;
  name: string;
  values?: { name: string; value: string; quantity: number }[];
}

/** The filters that the shop's editors keep for a menu of their own or for a landing page. */
export async function getMenuFilters(id: string | number): Promise<FilterGroup[]> {
  const { data } = await apiClient.get(`${ADMIN_API}/filtros/categoria/${pathSegment(id)}`);
  return cleanList<FilterGroup>(data, 'Name', 'FieldId', 'Values').map((group) => ({
    ...group,
    Values: recordsWith(group.Values, 'FieldValueId', 'Value'),
  }));
}

/** The filters that the products of a category give; the category is told as a path of facets. */
export async function getCategoryFilters(categoryPath: string): Promise<FilterGroup[]> {
  const { data } = await apiClient.get(
    `${ADMIN_API}/super-app/intelligent-search/autocomplete/facets?facets=${categoryPath}`,
  );
  const { facets } = cleanRecord<{ facets?: Facet[] }>(data);
  const offered = recordsWith(facets, 'key', 'name').filter(isOffered);
  return offered.map(({ key, name, values }) => ({
    Name: name,
    FieldId: key,
    Values: recordsWith(values, 'name', 'value')
      .filter(({ quantity }) => quantity > 0)
      .map((each) => ({ FieldValueId: `${key}/${each.value}`, Value: each.name })),
  }));
}

/** Every product is of the one brand, and the category is chosen already. */
const isOffered = ({ hidden, type, key }: Facet) =>
  !hidden && type === 'TEXT' && key !== 'brand' && !key.startsWith('category-');
