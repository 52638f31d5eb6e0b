/**
 * Drops late answers: each call of what it gives back makes the earlier ones outdated.
 *
 *   const begin = latestOnly(); // once, in a ref or beside the component
 *
 *   const isLatest = begin();
 *   const found = await search(text);
 *   if (isLatest()) setProducts(found);
 *
 * Another `begin()` when the screen closes drops whatever is still on its way.
 */
export function latestOnly(): () => () => boolean {
  let latest = 0;
  return () => {
    const mine = ++latest;
    return () => mine === latest;
  };
}
