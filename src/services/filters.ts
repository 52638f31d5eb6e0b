import { cleanList, cleanRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/** A filter of a listing, such as colour. */
export interface FilterGroup {
  Name: string;
  FieldId: string;
  Values: FilterValue[];
}

export interface FilterValue {
  /** For a category's filters this is "facet/value", as the search expects it. */
  FieldValueId: string;
  /** The label, which is also the value in the products' specifications. */
  Value: string;
}

interface Facet {
  hidden?: boolean;
  type?: string;
  key: string;
  name: string;
  values?: { name: string; value: string; quantity: number }[];
}

/** The filters configured for a custom menu entry or a landing page. */
export async function getMenuFilters(id: string | number): Promise<FilterGroup[]> {
  const { data } = await apiClient.get(`${ADMIN_API}/filtros/categoria/${pathSegment(id)}`);
  return cleanList<FilterGroup>(data, 'Name', 'FieldId', 'Values').map((group) => ({
    ...group,
    Values: recordsWith(group.Values, 'FieldValueId', 'Value'),
  }));
}

/** The filters derived from a category's products. `categoryPath` is a path of facets. */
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

/** Hides the brand facet (there is only one brand) and the category facets (already chosen). */
const isOffered = ({ hidden, type, key }: Facet) =>
  !hidden && type === 'TEXT' && key !== 'brand' && !key.startsWith('category-');
