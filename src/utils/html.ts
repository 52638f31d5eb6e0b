const SCRIPT = /<script\b[\s\S]*?<\/script>/gi;
/** A whole tag; a ">" inside a quoted value doesn't end it. */
const TAG = /<[a-z](=\s*"[^"]*"|=\s*'[^']*'|=(?!\s*["'])|[^<>=])*>/gi;
const ATTRIBUTE = /\s*([^\s=>/"']+)(\s*=\s*("[^"]*"|'[^']*'|[^\s>"'][^\s>]*))?/g;

/**
 * Removes scripts and event attributes. The result is not safe HTML (links may hold scripts):
 * render it as views, never as markup.
 */
export function sanitizeHtml(html?: string | null): string {
  return (html ?? '')
    .replace(SCRIPT, '')
    .replace(TAG, (tag) =>
      tag.replace(ATTRIBUTE, (attribute, name, value) =>
        value && /^on\w/i.test(name) ? '' : attribute,
      ),
    );
}

export const extractFirstParagraph = (html?: string | null): string =>
  /<p[^>]*>(.*?)<\/p>/i.exec(html ?? '')?.[1] ?? '';
