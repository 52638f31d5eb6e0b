/** The percentage behind the prefix in a cluster's name: 7.5 for "boleto7.5"; 0 when there is none. */
export function parseDiscount(clusterValue: string | undefined, prefix: string): number {
  const literal = prefix.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  const found = new RegExp(`${literal}(\\d+(?:\\.\\d+)?)`).exec(clusterValue ?? '');
  return Number(found?.[1] ?? 0);
}
