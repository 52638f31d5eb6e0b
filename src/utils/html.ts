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

/**
 * Follows the "<" of a tag, a comment or a declaration. Other text has "<" too: "5 < 6",
 * "<suporte@norv.com.br>", "<https://norv.com.br>". A mistyped tag is still a tag, as in a browser.
 */
const TAG_NAME = /(?:[/!?]|[a-z](?![^\s/<>]*@|[\w+.-]*:\/\/|[\w-]*\.\w))/.source;
/** Any tag, comment or declaration, to its end. */
export const ANY_TAG = new RegExp(`<${TAG_NAME}[^>]*>`, 'gi');
const TEXT_BRACKET = new RegExp(`<(?!${TAG_NAME})`, 'gi');

export const hasTags = (text: string) => text.search(ANY_TAG) >= 0;

/** Character entities stay as they are. */
export const stripTags = (markup: string) => markup.replace(ANY_TAG, '');

/** Makes every "<" that begins no tag a character entity, because a parser would drop what follows. */
export const escapeTextBrackets = (html: string) => html.replace(TEXT_BRACKET, '&lt;');

export const extractFirstParagraph = (html?: string | null): string =>
  /<p[^>]*>(.*?)<\/p>/i.exec(html ?? '')?.[1] ?? '';
