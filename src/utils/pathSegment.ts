/** Encodes a string or id as one URL path segment or query value. */
export function pathSegment(value: string | number): string {
  // "." and ".." traverse the path even as "%2E", so they are encoded twice.
  return /^\.{1,2}$/.test(String(value))
    ? String(value).replaceAll('.', '%252E')
    : encodeURIComponent(value);
}

/** Encodes a file's key, whose slashes stay. Throws for one that would leave its path. */
export function keyPath(key: string): string {
  const pieces = key.split('/');
  if (pieces.some((piece) => /^\.\.?$/.test(piece))) throw new Error('Invalid key');
  return pieces.map(pathSegment).join('/');
}

/** Like `pathSegment`, but leaves "@" and "+" as they are, so an ordinary e-mail is unchanged. */
export const emailSegment = (email: string) =>
  pathSegment(email).replaceAll('%40', '@').replaceAll('%2B', '+');
