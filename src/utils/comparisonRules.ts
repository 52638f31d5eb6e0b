/** The classification that decides which products can be compared. */
export interface ComparisonCategoryInfo {
  logicalCategory: 'notebook' | 'monitor' | 'acessorio';
  /** The accessory type, or null when the category paths name none. */
  accessoryGroup: string | null;
}

// The first word found decides, so their order matters.
const MAIN = ['notebook', 'monitor'] as const;
const ACCESSORIES = [
  'mouse',
  'roteador',
  'cadeira',
  'headset',
  'mochila',
  'hub',
  'teclado',
  'controle',
  'mala',
];
const BRANCHES = ['acessorio', 'acessorios'];

const plain = (path: string) =>
  path
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '');

/** Classifies a product by its category paths, such as "/Notebooks/Gamer/". */
export function getComparisonCategoryInfo(categories: string[] = []): ComparisonCategoryInfo {
  const paths = categories.map(plain);
  const isNamed = (word: string) => paths.some((path) => path.includes(word));
  const main = MAIN.find(isNamed);
  if (main) return { logicalCategory: main, accessoryGroup: null };
  return {
    logicalCategory: 'acessorio',
    accessoryGroup: ACCESSORIES.find(isNamed) ?? groupByPlace(paths),
  };
}

/** The path segment after "Acessórios", otherwise the last segment of the longest path. */
function groupByPlace(paths: string[]): string | null {
  const steps = paths.map((path) =>
    path
      .split('/')
      .map((step) => step.trim())
      .filter(Boolean),
  );
  const [below] = steps.flatMap((path) => {
    const branch = path.findIndex((step) => BRANCHES.includes(step));
    return branch < 0 ? [] : path.slice(branch + 1, branch + 2);
  });
  if (below) return below;

  const [longest = []] = steps
    .map((path) => path.filter((step) => !BRANCHES.includes(step)))
    .sort((a, b) => b.length - a.length);
  return longest.at(-1) ?? null;
}

/** Accessories can be compared only within the same group. */
export const areCategoriesComparable = (a: ComparisonCategoryInfo, b: ComparisonCategoryInfo) =>
  a.logicalCategory === b.logicalCategory &&
  (a.logicalCategory !== 'acessorio' ||
    (Boolean(a.accessoryGroup) && a.accessoryGroup === b.accessoryGroup));
