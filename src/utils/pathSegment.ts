/** Encodes a string or id as one URL path segment or query value. */
export function pathSegment(value: string | number): string {
  // "." and ".." traverse the path even as "%2E", so they are encoded twice.
  return /^\.{1,2}$/.test(String(value))
    ? String(value).replaceAll('.', '%252E')
    : encodeURIComponent(value);
}

/** Like `pathSegment`, but leaves "@" and "+" as they are, so an ordinary e-mail is unchanged. */
export const emailSegment = (email: string) =>
  pathSegment(email).replaceAll('%40', '@').replaceAll('%2B', '+');
