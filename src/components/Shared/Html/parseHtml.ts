import { parseDocument } from 'htmlparser2';
import type { TextStyle, ViewStyle } from 'react-native';
import { isSafeLink } from '../openLink';
import { inlineStyle } from './inlineStyle';
import { BLOCK_TAGS, DEFAULT_TAG_STYLES, DROPPED_TAGS } from './tags';
import type { HtmlProps, HtmlStyles } from './types';
import { escapeTextBrackets } from '@/utils/html';

type Writable<Style> = { -readonly [Name in keyof Style]: Style[Name] };
type BoxStyle = Writable<ViewStyle>;
type Node = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<Node, { attribs: unknown }>;

/** What an element passes down to its content. */
interface Inherited {
  textStyle: TextStyle;
  href?: string;
  isHeading?: boolean;
  isPreformatted?: boolean;
}

type TextBlock = Inherited & { kind: 'text'; runs: (Inherited & { text: string })[] };
export type ImageBlock = Inherited & {
  kind: 'image';
  style: BoxStyle;
  uri: string;
  alt?: string;
  width?: number;
  height?: number;
};
export type BoxBlock = Inherited & {
  kind: 'box';
  style: BoxStyle;
  /** The bullet or number of a list item. */
  marker?: string;
  children: Block[];
};
export type Block = TextBlock | ImageBlock | BoxBlock;

/** Fixed, as the headings' sizes are: the theme's text size grows with the window. */
const FONT_SIZE = 14;
/** Deeper content is dropped, because it could overflow the call stack. */
const MAX_DEPTH = 100;
const TEXT_PROPERTY = /^(color|font|text|lineHeight|letterSpacing)/;

/**
 * Turns HTML into a tree of boxes, images and paragraphs. Inline elements become flat runs of
 * styled text, so a block inside an inline tag never puts a view inside a text.
 */
export function parseHtml(props: HtmlProps): BoxBlock {
  function styleOf({ name, attribs }: Element, isLink: boolean, fontSize = FONT_SIZE): TextStyle {
    const tag = name === 'a' && !isLink ? '' : name;
    const classes = attribs.class?.split(/\s+/) ?? [];
    return Object.assign(
      {},
      lookUp(DEFAULT_TAG_STYLES, tag),
      // The body's style is applied once, to the root.
      tag !== 'body' && lookUp(props.tagStyles, tag),
      ...classes.map((each) => lookUp(props.classStyles, each)),
      inlineStyle(attribs.style ?? '', fontSize, props.ignoreInlineColors),
    );
  }

  function append(nodes: Node[], box: BoxBlock, parent: Inherited, depth: number, first?: number) {
    let number = first;
    for (const node of nodes) {
      if (node.type === 'text') appendText(box, node.data, parent);
      if (!('attribs' in node) || DROPPED_TAGS.has(node.name) || depth > MAX_DEPTH) continue;
      const { name, attribs, children } = node;
      const href = name === 'a' ? absolute(attribs.href) : '';
      const own = styleOf(node, isSafeLink(href), parent.textStyle.fontSize);
      if (own.display === 'none' || 'hidden' in attribs) continue;
      const { style, textStyle } = splitStyle(own, parent.textStyle);
      const inherited: Inherited = {
        textStyle,
        href: isSafeLink(href) ? href : parent.href,
        isHeading: parent.isHeading || /^h[1-6]$/.test(name),
        isPreformatted: parent.isPreformatted || name === 'pre',
      };

      if (name === 'br') appendText(box, '\n', { ...parent, isPreformatted: true });
      else if (name === 'img') {
        const uri = absolute(attribs.src);
        if (!/^(https?:\/\/|data:image\/)/i.test(uri)) continue;
        const size = { width: positive(attribs.width), height: positive(attribs.height) };
        box.children.push({ ...inherited, kind: 'image', style, uri, alt: attribs.alt, ...size });
      } else if (BLOCK_TAGS.has(name)) {
        const child: BoxBlock = { ...inherited, kind: 'box', style, children: [] };
        if (name === 'li') child.marker = number === undefined ? '•' : `${number++}.`;
        if (name === 'td' || name === 'th') style.flex = positive(attribs.colspan) ?? 1;
        const start = name === 'ol' ? (positive(attribs.start) ?? 1) : undefined;
        append(children, child, inherited, depth + 1, start);
        box.children.push(finish(child));
      } else {
        if (style.backgroundColor) textStyle.backgroundColor = style.backgroundColor;
        append(children, box, inherited, depth + 1, number);
      }
    }
  }

  const base = { fontSize: FONT_SIZE, ...props.baseStyle, ...lookUp(props.tagStyles, 'body') };
  const body = splitStyle(base, {});
  const root: BoxBlock = { kind: 'box', ...body, children: [] };
  append(
    parseDocument(escapeTextBrackets(props.html ?? '')).children,
    root,
    { textStyle: body.textStyle },
    0,
  );
  return finish(root);
}

const absolute = (url = '') => url.trim().replace(/^\/\//, 'https://');
/** Longer numbers are ignored: they would give an endless picture or an infinite style value. */
const positive = (text = '') => (/^\d{1,4}(px)?$/.test(text) && parseInt(text, 10)) || undefined;

/** Expands the margin shorthands, so that a later style can override one side. */
function lookUp(styles: HtmlStyles | undefined, name: string): TextStyle {
  const style = styles && Object.hasOwn(styles, name) ? styles[name]! : {};
  const vertical = style.marginVertical ?? style.margin;
  return vertical === undefined ? style : { marginTop: vertical, marginBottom: vertical, ...style };
}

/** Separates an element's own box style from the text style that its content inherits. */
function splitStyle(own: TextStyle, inherited: TextStyle) {
  const entries = Object.entries(own);
  const text = Object.fromEntries(entries.filter(([name]) => TEXT_PROPERTY.test(name)));
  const style: BoxStyle = Object.fromEntries(entries.filter(([name]) => !(name in text)));
  const textStyle: Writable<TextStyle> = { ...inherited, ...text };
  // A larger font would be clipped by the inherited line height.
  if (own.fontSize && !own.lineHeight && inherited.lineHeight) {
    textStyle.lineHeight = Math.max(inherited.lineHeight, own.fontSize * 1.2);
  }
  return { style, textStyle };
}

function appendText(box: BoxBlock, source: string, inherited: Inherited): void {
  const last = box.children.at(-1);
  const runs = last?.kind === 'text' ? last.runs : [];
  let text = source;
  if (!inherited.isPreformatted) {
    text = text.replace(/[ \t\r\n\f]+/g, ' ');
    if (/[ \n]$/.test(runs.at(-1)?.text ?? ' ')) text = text.replace(/^ /, '');
  }
  if (!text) return;
  runs.push({ ...inherited, text });
  if (last?.kind === 'text') return;
  box.children.push({ kind: 'text', runs, textStyle: box.textStyle, isHeading: box.isHeading });
}

const margin = (style: BoxStyle, side: 'marginTop' | 'marginBottom') => Number(style[side]) || 0;

/** Removes trailing white space and collapses vertical margins, as a browser does. */
function finish(box: BoxBlock): BoxBlock {
  const { children, style } = box;
  for (const child of children) {
    const run = child.kind === 'text' && child.runs.at(-1);
    if (run) run.text = run.text.replace(/[ \n]$/, '');
  }
  if (style.flexDirection === 'row') return box;

  const styles = children.map((child) => (child.kind === 'text' ? undefined : child.style));
  styles.forEach((own, index) => {
    const previous = styles[index - 1];
    if (!own || !previous) return;
    own.marginTop = Math.max(0, margin(own, 'marginTop') - margin(previous, 'marginBottom'));
  });

  // Padding or a border keeps the margins of the first and last child inside the box.
  if (Object.keys(style).some((name) => /^(padding|border)(?!Left|Right|Color)/.test(name))) {
    return box;
  }
  const edges = [
    ['marginTop', styles[0]],
    ['marginBottom', styles.at(-1)],
  ] as const;
  for (const [side, inner] of edges) {
    if (!inner) continue;
    style[side] = Math.max(margin(style, side), margin(inner, side));
    inner[side] = 0;
  }
  return box;
}
