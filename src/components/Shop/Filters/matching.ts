import type { FilterValue } from '@/services/catalogue/filters';
import type { CatalogProduct } from '@/services/catalogue/products';

/** The products that have any of the filter values in one of their `Filtros` fields. */
export function matching(products: CatalogProduct[], filters: FilterValue[]): CatalogProduct[] {
  const fields = [...new Set(products.flatMap(({ Filtros = [] }) => Filtros))];
  const labels = filters.map(({ Value }) => Value);
  return products.filter((product) =>
    fields.some((field) =>
      [product[field]].flat().some((value) => labels.includes(value as string)),
    ),
  );
}
