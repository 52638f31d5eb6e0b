function parse(url: string): URL | undefined {
  try {
    const parsed = new URL(url);
    return /^https?:$/.test(parsed.protocol) ? parsed : undefined;
  } catch {
    return undefined;
  }
}

/** Whether an HTTP(S) URL matches an entry. See `WebViewProps.allowedOrigins` for the forms. */
export function isAllowedUrl(url: string, allowedOrigins: readonly string[]): boolean {
  const target = parse(url);
  if (!target) return false;
  return allowedOrigins.some((entry) => {
    if (entry === `${target.protocol}//*`) return true;
    const allowed = parse(entry.replace('://*.', '://'));
    if (allowed?.protocol !== target.protocol) return false;
    if (target.host === allowed.host) return true;
    return entry.includes('://*.') && target.host.endsWith(`.${allowed.host}`);
  });
}
