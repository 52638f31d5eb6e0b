import type { CatalogSku } from '@/services/catalogue/products';
import { addEllipsisToString } from '@/utils/formatters';

type Names = Pick<CatalogSku, 'name' | 'complementName'>;

/** The SKU's name up to and including its complement. */
export function getProductTitle({ name = '', complementName }: Names): string {
  if (!complementName || complementName === name) return name;
  return `${name.split(complementName)[0]} ${complementName} `;
}

/** The part of the SKU's name that follows its complement. */
export function getProductSubtitle({ name = '', complementName }: Names): string | null {
  const rest = complementName && name.split(`${complementName} `)[1];
  return rest ? addEllipsisToString(rest, 55) : null;
}
