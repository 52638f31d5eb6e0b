/*
 * Checks the sample content as a whole: its block types, the targets of its links and the sizes of
 * its pictures. A helper builds the home and the pages from the sandbox's products, and the tests
 * search the built documents instead of listing expected items, so new content is covered as it is
 * added.
 */
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';
import { collections } from '../catalogue/data/collections.ts';
import { menu } from '../catalogue/data/menu.ts';
import { offerOf } from '../catalogue/data/product.ts';
import { createHome } from './data/home.ts';
import { createPages } from './data/pages.ts';

function contents() {
  const { products } = sandbox.state.catalogue;
  // `flat` gives one list of pages, whether a value is a single page or an array of them.
  const pages = Object.values(createPages(products)).flat();
  return { home: createHome(products), pages };
}

test('the home and the pages contain every block type', () => {
  const { home, pages } = contents();
  const shown = [home, ...pages].flatMap(({ components }) => components.map(({ type }) => type));
  // Comparing both sorted lists fails in two cases: a type without a block, and a block whose type
  // isn't in the enum.
  expect([...new Set(shown)].sort()).toEqual(Object.values(PAGE_CONTENT_ENUM).sort());
});

test('every link has an existing target', () => {
  const { home, pages } = contents();
  // One check per link type. A product must also be in stock, so a sold-out one counts as broken.
  // A new link type is checked only once it has a key here.
  const known: Record<string, (id: string) => boolean> = {
    product: (id) => sandbox.state.catalogue.byIds([id]).some((each) => offerOf(each).IsAvailable),
    collection: (id) => collections.some((collection) => String(collection.id) === id),
    category: (id) => menu.some((entry) => String(entry.id) === id),
    content_page: (id) => pages.some((page) => page.id === id),
    family_page: (id) => pages.some((page) => page.id === id),
    anchor: (id) => pages.some((page) => page.components.some(({ anchorId }) => anchorId === id)),
  };
  const broken: unknown[] = [];
  // `JSON.stringify` serves as a tree walk and its text is dropped. The callback must return the
  // value, or the walk wouldn't go into it.
  JSON.stringify([home, pages, menu], (_key, value) => {
    // Targets come in three shapes: `value.id`, a plain `value`, or an `id` next to the type.
    const target = value?.type in known && (value.value?.id ?? value.value ?? value.id);
    if (target && !known[value.type]!(target)) broken.push(value);
    return value;
  });
  expect(broken).toEqual([]);
});

test('every picture is served at the requested size', async () => {
  const { home, pages } = contents();
  const everyLine = sandbox.state.catalogue.products.filter(({ productId }) =>
    productId.endsWith('000'),
  );
  const text = JSON.stringify([home, pages, everyLine]);
  // Takes the path after the `{origin}` placeholder, up to the closing quote, and drops duplicates
  // so that each address is requested once.
  const addresses = [...new Set(text.match(/(?<=\{origin\})\/arquivos\/[^"]+/g))];
  // Without this, a pattern that matched nothing would leave the loop empty and the test would
  // pass.
  expect(addresses.length).toBeGreaterThan(150);
  for (const address of addresses) {
    // An address with -1080-auto/ asks for a width of 1080 and accepts any height.
    const [, wide, high] = /-(\d+|auto)-(\d+|auto)\//.exec(address)!;
    const answer = await nodeFetch(sandbox.origin + address);
    const [, width, height] =
      /^<svg [^>]*width="(\d+)" height="(\d+)"/.exec(await answer.text()) ?? [];
    const fits = [
      [wide, width],
      [high, height],
    ].every(([asked, got]) => got && (asked === 'auto' || asked === got));
    // The address is part of the comparison so that a failure shows which picture is wrong.
    expect([address, fits]).toEqual([address, true]);
  }
});
