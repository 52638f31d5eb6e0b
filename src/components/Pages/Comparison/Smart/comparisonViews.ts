/*
 * Turns catalogue records and AI answers into the plain texts the comparison screen shows, and
 * defines the purposes it offers. The functions are pure and replace missing parts with fallbacks,
 * so the components needn't test for them.
 */
import type { ComparisonEntry } from '../useComparisonList';
import type { GeneralComparison, SpecComparison } from '@/services/ai/comparisons';
import { type CatalogProduct, offerOf, specText } from '@/services/catalogue/products';
import { convertPriceForReal } from '@/utils/prices';

export const COMPARISON_PURPOSES = [
  { id: 'gamer', label: 'Gamer' },
  { id: 'daily', label: 'Dia a dia' },
  { id: 'executive', label: 'Executivo' },
] as const;

export type Purpose = (typeof COMPARISON_PURPOSES)[number]['id'];

/**
 * Typed by `Purpose`, so a purpose added above without an audience here doesn't compile.
 */
export const PURPOSE_TO_TARGET_AUDIENCE: Record<Purpose, string> = {
  gamer: 'gamer_performance',
  daily: 'dia_a_dia',
  executive: 'office_executivo',
};

export const COMPARISON_TONE = 'neutro';

const DEFAULT_SUMMARY = 'Não foi possível gerar recomendação no momento.';
const BLANK_LINE = '\n\n';

export interface ComparisonProduct {
  id: string;
  name: string;
  shortName: string;
  model: string;
  /** Formatted; "-" without a price. */
  price: string;
  imageUri?: string;
  categories?: string[];
}

export interface SmartComparisonView {
  summary: string;
  /** Shown while the card is expanded. */
  details: string;
}

export interface TechnicalSpecView {
  id: string;
  title: string;
  /**
   * In the order of the bullets, because a value belongs to a product by position. Leaving out an
   * empty one would move later values to the wrong product.
   */
  values: string[];
  insight: SmartComparisonView;
}

/**
 * "Notebook Norv 15" gives "Norv 15". If nothing remains after the cut, the full name is kept.
 */
const getProductShortName = (name: string) => name.replace(/^Notebook\s+/i, '').trim() || name;

/** "Produto A: 16 GB" gives "16 GB". */
const parseSpecBulletValue = (bullet: string) => bullet.slice(bullet.indexOf(':') + 1).trim();

export function toComparisonProduct(
  record: CatalogProduct,
  entry: ComparisonEntry,
): ComparisonProduct {
  // `sku` is undefined for a record without items, hence the optional reads below. `||` also
  // passes over empty strings, so the model falls from the entry to the specification and then to
  // the SKU's full name.
  const [sku] = record.items;
  const name = record.productName || sku?.name || '';
  return {
    id: entry.id,
    name,
    shortName: getProductShortName(name),
    model: entry.model || specText(record, 'Modelo') || sku?.nameComplete || '',
    price: convertPriceForReal(offerOf(record).Price),
    imageUri: sku?.images?.[0]?.imageUrl,
    categories: record.categories,
  };
}

/**
 * A recommendation of spaces only counts as missing. Empty bullets are dropped before joining, so
 * they leave no extra blank lines.
 */
export function buildSmartComparisonView(general: GeneralComparison = {}): SmartComparisonView {
  const { recommendation, bullets_products = [], bullets_themes_comparison = [] } = general;
  return {
    summary: recommendation?.trim() || DEFAULT_SUMMARY,
    details: [...bullets_products, ...bullets_themes_comparison].filter(Boolean).join(BLANK_LINE),
  };
}

/**
 * "Memória -" in first place gets the id "0-Memória -" and the title "Memória"; only a dash at the
 * end is cut, so "Wi-Fi" stays whole. Without a detailed text, the complete bullets serve as
 * details, prefixes included.
 */
export const buildTechnicalSpecsView = (
  specs: Record<string, SpecComparison> = {},
): TechnicalSpecView[] =>
  Object.entries(specs).map(([name, { bullets_comparison: bullets = [], ...spec }], at) => ({
    id: `${at}-${name}`,
    title: name.replace(/-\s*$/, '').trim(),
    values: bullets.map(parseSpecBulletValue),
    insight: {
      summary: spec.verdict ?? '',
      details: spec.detailed_comparison || bullets.join(BLANK_LINE),
    },
  }));
