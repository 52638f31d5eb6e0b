import * as maps from './specMaps';
import type { CatalogProduct } from '@/services/catalogue/products';

/** One line of a product's key specifications. */
export interface ProductSpecEntry {
  /** The specification's field name in the catalogue. */
  key: string;
  label: string;
  value: string | string[];
  /** The SVG path of its icon, in a 24 × 24 view box. */
  Icon?: string;
}

interface Kind {
  specMap: maps.SpecMap;
  iconList: Record<string, string>;
}

const computer: Kind = { specMap: maps.labelMap, iconList: maps.iconRegistry };

/** The first entry whose text occurs in one of the product's category paths applies. */
const KINDS: [part: string, kind: Kind][] = [
  ['/monitores', { specMap: maps.monitorLabelMap, iconList: maps.monitorIconRegistry }],
  ['/notebook', computer],
  ['/desktop', computer],
  ['/projetores', { specMap: maps.projectorLabelMap, iconList: maps.projectorIconRegistry }],
  ['/cadeira gamer', { specMap: maps.chairLabelMap, iconList: maps.chairIconRegistry }],
  ['', { specMap: maps.accessoryLabelMap, iconList: maps.accessoryIconRegistry }],
];

const FIRST = 'Icone - Sistema Operacional';

const isShown = (name: string) =>
  /icone|peso/.test(
    name
      .toLowerCase()
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, ''),
  );

/** The specifications that a card lists, with the operating system first. */
export function buildProductSpecs(product?: CatalogProduct | null): ProductSpecEntry[] {
  if (!product) return [];
  const paths = (product.categories ?? []).map((path) => path.toLowerCase());
  const [, { specMap, iconList }] = KINDS.find(
    ([part]) => !part || paths.some((path) => path.includes(part)),
  )!;
  const names = (product.Icones ?? []).filter(isShown);
  const ordered = [
    ...names.filter((name) => name === FIRST),
    ...names.filter((name) => name !== FIRST),
  ];
  return ordered.flatMap((key) => {
    const value = product[key] as ProductSpecEntry['value'];
    if (!value) return [];
    const { label = key.replace(/[^\s-]+[\s-]+/, ''), icon } = specMap[key] ?? {};
    const drawing = typeof icon === 'function' ? icon(String(value).toLowerCase()) : icon;
    return { key, label, value, Icon: drawing && iconList[drawing] };
  });
}
