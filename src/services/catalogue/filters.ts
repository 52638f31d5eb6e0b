import { apiClient } from '../http/apiClient';
import { flag, list, number, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

const filterValue = record(
  {
    /** For a category's filters this is "facet/value", as the search expects it. */
    FieldValueId: text,
    /** The label, which is also the value in the products' specifications. */
    Value: text,
  },
  'FieldValueId',
  'Value',
);
export type FilterValue = ValueOf<typeof filterValue>;

/** A filter of a listing, such as colour. */
const filterGroup = record(
  { Name: text, FieldId: text, Values: list(filterValue) },
  'Name',
  'FieldId',
  'Values',
);
type FilterGroup = ValueOf<typeof filterGroup>;

const facetValue = record(
  { name: text, value: text, quantity: number },
  'name',
  'value',
  'quantity',
);
const facet = record(
  { hidden: flag, type: text, key: text, name: text, values: list(facetValue) },
  'key',
  'name',
);
const facetResponse = record({ facets: list(facet) });

/** The filters configured for a custom menu entry or a landing page. */
export async function getMenuFilters(id: string | number): Promise<FilterGroup[]> {
  const { data } = await apiClient.get(`${ADMIN_API}/filtros/categoria/${pathSegment(id)}`);
  return read(list(filterGroup), data);
}

/** The filters derived from a category's products. `categoryPath` is a path of facets. */
export async function getCategoryFilters(categoryPath: string): Promise<FilterGroup[]> {
  const { data } = await apiClient.get(
    `${ADMIN_API}/super-app/intelligent-search/autocomplete/facets?facets=${categoryPath}`,
  );
  const { facets = [] } = read(facetResponse, data);
  return facets.filter(isOffered).map(({ key, name, values = [] }) => ({
    Name: name,
    FieldId: key,
    Values: values
      .filter(({ quantity }) => quantity > 0)
      .map((each) => ({ FieldValueId: `${key}/${each.value}`, Value: each.name })),
  }));
}

/** Hides the brand facet (there is only one brand) and the category facets (already chosen). */
const isOffered = ({ hidden, type, key }: ValueOf<typeof facet>) =>
  !hidden && type === 'TEXT' && key !== 'brand' && !key.startsWith('category-');
