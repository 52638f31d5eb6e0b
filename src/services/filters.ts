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
  if (!Array.isArray(data)) throw new Error('The filters are no list');
  return data;
}

/** The filters that the products of a category give; the category is told as a path of facets. */
export async function getCategoryFilters(categoryPath: string): Promise<FilterGroup[]> {
  const { data } = await apiClient.get<{ facets?: Facet[] }>(
    `${ADMIN_API}/super-app/intelligent-search/autocomplete/facets?facets=${categoryPath}`,
  );
  return (data.facets ?? []).filter(isOffered).map(({ key, name, values = [] }) => ({
    Name: name,
    FieldId: key,
    Values: values
      .filter(({ quantity }) => quantity > 0)
      .map((each) => ({ FieldValueId: `${key}/${each.value}`, Value: each.name })),
  }));
}

/** Every product is of the one brand, and the category is chosen already. */
const isOffered = ({ hidden, type, key }: Facet) =>
  !hidden && type === 'TEXT' && key !== 'brand' && !key.startsWith('category-');
