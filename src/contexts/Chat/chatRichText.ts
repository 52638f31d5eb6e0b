import { ANY_TAG, stripTags } from '@/utils/html';

export interface ChatTextSegment {
  type: 'text' | 'bold' | 'link';
  value: string;
  /** Links only. It may have any scheme: check it before opening. */
  href?: string;
}

/** An attendant may put an address into angle brackets. */
const LINK = /((?:https?:\/\/|www\.)[^\s<>]+)/i;
const TRAILING_PUNCTUATION = /[),.;:!?]+$/;
const ANCHOR = /<a\s+href="([^"]*)"[^>]*>(.*?)<\/a>/;
const BOLD = /<strong>(.*?)<\/strong>/;
/** A "<" that begins no tag is text. */
const TEXT = /([^<]+|<)/;
const TOKEN = new RegExp([ANCHOR, BOLD, ANY_TAG, TEXT].map(({ source }) => source).join('|'), 'gi');

/** Tags that begin a new line. */
const LINE = /^<\/?(br|p|div|li)\b/i;

const collapse = (text: string) => text.replace(/\s+/g, ' ');
const plainText = (markup: string) => collapse(stripTags(markup)).trim();

export function normalizeChatLinkUrl(text: string): string {
  const url = text.trim();
  if (/^[a-z][a-z0-9+.-]*:/i.test(url)) return url;
  return url.startsWith('//') ? `https:${url}` : `https://${url}`;
}

const link = (value: string, target: string): ChatTextSegment => ({
  type: 'link',
  value,
  href: normalizeChatLinkUrl(target),
});

function linkifyText(text: string, type: 'text' | 'bold'): ChatTextSegment[] {
  // Splitting by a capturing pattern puts the matches at the odd positions.
  const segments = text.split(LINK).flatMap((piece, at): ChatTextSegment[] => {
    if (at % 2 === 0) return [{ type, value: piece }];
    const address = piece.replace(TRAILING_PUNCTUATION, '');
    return [link(address, address), { type, value: piece.slice(address.length) }];
  });
  return segments.filter(({ value }) => value);
}

export const parsePlainTextWithLinks = (text: string) => linkifyText(text, 'text');

const BLANK: ChatTextSegment = { type: 'text', value: ' ' };

/** A link or a bold run, whose text is trimmed, with its outer blanks as segments of their own. */
const withBlanks = (markup: string, segments: ChatTextSegment[]) => [
  ...(/^\s/.test(markup) ? [BLANK] : []),
  ...segments,
  ...(/\s$/.test(markup) ? [BLANK] : []),
];

/**
 * Keeps anchors and `<strong>` runs. Every other tag is dropped and its text shown plain, with a blank
 * in place of a new line.
 */
export function parseRichHtml(markup: string): ChatTextSegment[] {
  const segments = [...markup.matchAll(TOKEN)].flatMap(([token, href, label = '', bold, text]) => {
    if (href !== undefined) return withBlanks(label, [link(plainText(label), href)]);
    if (bold) return withBlanks(bold, linkifyText(plainText(bold), 'bold'));
    if (text) return linkifyText(collapse(text), 'text');
    return LINE.test(token) ? [BLANK] : [];
  });
  // One blank between two runs is enough, and none is needed at either end.
  const shown = segments.filter(({ value }, at) => {
    if (value !== ' ') return true;
    const next = segments.slice(at + 1).find((each) => each.value !== ' ');
    const isRepeated = segments[at - 1]?.value.endsWith(' ') ?? true;
    return !isRepeated && next && !next.value.startsWith(' ');
  });
  return shown.length ? shown : parsePlainTextWithLinks(plainText(markup));
}

export const normalizeChathubMessages = (message: unknown) =>
  [message]
    .flat()
    .filter((text): text is string => typeof text === 'string' && text.trim() !== '')
    .map((html) => ({ plain: plainText(html), html }));
