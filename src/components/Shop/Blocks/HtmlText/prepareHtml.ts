import { sanitizeHtml } from '@/utils/html';

export const FIRST_SECTION_CLASS = 'html-section-title-first';
export const SECTION_CLASS = 'html-section-title';

const LINE_BREAKS = /(?:<br\s*(?:\/\s*)?>\s*)+/gi;
const BLOCK_END = /^(?:<\/(?:strong|b|em|i|u|span)>\s*)*<\/(?:p|h[1-6]|div|li)>/i;
const SECTION_TITLE = /<p>\s*<strong>(\d+\.\s[^<]*)<\/strong>\s*<\/p>/gi;

/** Drops line breaks at the end of a block, and marks numbered bold paragraphs as section titles. */
export function prepareHtml(html?: string): string {
  let sections = 0;
  return sanitizeHtml(html)
    .replace(LINE_BREAKS, (breaks, at: number, whole: string) =>
      BLOCK_END.test(whole.slice(at + breaks.length)) ? '' : breaks,
    )
    .replace(SECTION_TITLE, (_, text) => {
      const name = sections++ ? SECTION_CLASS : FIRST_SECTION_CLASS;
      return `<p class="${name}"><strong>${text}</strong></p>`;
    });
}
