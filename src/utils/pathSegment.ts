/** A text or id as one segment of an address's path, or as one value of its query. */
export function pathSegment(value: string | number): string {
  // "." and ".." would climb in the path even as "%2E": encoded twice they are just unknown names.
  return /^\.{1,2}$/.test(String(value))
    ? String(value).replaceAll('.', '%252E')
    : encodeURIComponent(value);
}
