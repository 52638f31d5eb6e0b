const SCRIPT = /<script\b[\s\S]*?<\/script>/gi;
/** A whole tag; a ">" inside a quoted value doesn't end it. */
const TAG = /<[a-z](=\s*"[^"]*"|=\s*'[^']*'|=(?!\s*["'])|[^<>=])*>/gi;
const ATTRIBUTE = /\s*([^\s=>/"']+)(\s*=\s*("[^"]*"|'[^']*'|[^\s>"'][^\s>]*))?/g;

/**
 * Takes out scripts and event attributes. What remains is still no safe HTML (links may hold
 * scripts): it is drawn as views of the app, never as markup of our page.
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
