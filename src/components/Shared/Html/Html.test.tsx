/*
 * Tests the HTML renderer in two ways. Most cases call the parser directly and compare its block
 * tree, either as a compact outline string or by its styles. The last one renders the component
 * and presses links, which also covers the loading of the renderer on demand.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type Block, type BoxBlock, parseHtml } from './parseHtml';
import { Html } from '.';
import { fonts } from '@/theme/fonts';

/** Boxes in brackets, images in angle brackets. */
function outline(block: Block): string {
  // Formatting is left out: the runs of a text block are joined, so `a<b>b</b>` reads as "ab".
  if (block.kind === 'text') return block.runs.map(({ text }) => text).join('');
  if (block.kind === 'image') return `<${block.uri}>`;
  return `[${block.marker ?? ''}${block.children.map(outline).join('')}]`;
}

// The outermost brackets are the root block, so '[]' means that nothing was kept. The last case
// leaves 20,000 tags open: the parser must return without a stack overflow, and the text at that
// depth is dropped.
test.each([
  [
    'white space and entities',
    '<p> a\n <b> b </b> &amp;&nbsp;c<br> d<br></p> ',
    '[[a b &\u00a0c\nd]]',
  ],
  ['a block inside an inline tag', '<b>a<p>b</p>c</b>', '[a[b]c]'],
  ['lists', '<ol start="3"><li>a<ul><li>b</ul><li>c</ol>', '[[[3.a[[•b]]][4.c]]]'],
  ['a table', '<table> <tr> <th>a</th> <td>b</td> </tr> </table>', '[[[[a][b]]]]'],
  [
    'unknown tags',
    '<html><body><constructor class="toString">a</constructor></body></html>',
    '[a]',
  ],
  ['active content', '<script>a</script><style>b</style><iframe>c</iframe><svg>d</svg>e', '[e]'],
  [
    'angle brackets that are text',
    '<p>a <a@b.br> < <http://c.br/d></p>',
    '[[a <a@b.br> < <http://c.br/d>]]',
  ],
  ['hidden content', '<p style="display: none">a</p><p hidden>b</p>', '[]'],
  [
    'image sources',
    '<img src="//a.example/b"><img src="file:///c"><img>',
    '[<https://a.example/b>]',
  ],
  ['extreme nesting', `a${'<b>'.repeat(20_000)}b`, '[a]'],
])('parses %s', (_, html, expected) => {
  expect(outline(parseHtml({ html }))).toBe(expected);
});

test('applies tag, class and allowed inline styles in that order', () => {
  // The first two declarations are to be kept. The others must vanish: a position, a negative
  // margin and a background that is not a colour.
  const css =
    'color: red; font-weight: 700; position: fixed; margin-left: -9px; background: url(x)';
  const props = {
    html: `<p class="big" style="${css}">a</p>`,
    baseStyle: { lineHeight: 24 },
    tagStyles: { p: { color: 'blue', fontSize: 10 } },
    classStyles: { big: { fontSize: 30 } },
  };
  const paragraph = parseHtml(props).children[0] as BoxBlock;
  // Red from the inline style beats the tag's blue, size 30 from the class beats the tag's 10, and
  // weight 700 becomes the bold family.
  const text = { color: 'red', fontFamily: fonts.bold, fontSize: 30, lineHeight: 36 };
  expect(paragraph.textStyle).toEqual(text);
  expect(Object.keys(paragraph.style).join()).not.toMatch(/position|Left|background/);
  // Without inline colours the tag's blue shows again.
  const dark = parseHtml({ ...props, ignoreInlineColors: true });
  expect(dark.children[0]!.textStyle.color).toBe('blue');
});

test('ignores oversized numbers', () => {
  // As a number this many digits overflow to Infinity, so the height must be left out while the
  // width of 20 stays.
  const huge = '9'.repeat(300_000);
  const html = `<img src="//a.example/b" width="20" height="${huge}" style="margin: ${huge}%">`;
  expect(parseHtml({ html }).children).toMatchObject([{ width: 20, height: undefined }]);
});

test('collapses adjacent vertical margins, also through a wrapper', () => {
  // The wrapper takes the larger bottom margin, 14 rather than 8, and its paragraph drops to 0.
  // The next top margin of 20 keeps only the 6 by which it exceeds 14, so the gap is 20 in all.
  const tagStyles = { p: { marginTop: 20, marginBottom: 14 }, div: { marginBottom: 8 } };
  const { children } = parseHtml({ html: '<div><p>a</p></div><p>b</p>', tagStyles });
  expect(children).toMatchObject([
    { style: { marginBottom: 14 }, children: [{ style: { marginBottom: 0 } }] },
    { style: { marginTop: 6 } },
  ]);
});

test('only http, https, mailto and tel links can be pressed', async () => {
  const safe = ['https://a.example/', 'mailto:a@a.example', 'tel:123'];
  // The second address hides its scheme behind a leading space, mixed case and an entity for "s".
  // The last one is relative and has no scheme.
  const unsafe = ['javascript:x()', ' Java&#115;cript:x()', 'data:text/html,x', 'intent://x', '/x'];
  const html = [...safe, ...unsafe].map((href) => `<a href="${href}"><b>link</b></a>`).join(' ');
  const onLinkPress = jest.fn();
  await render(<Html html={html} onLinkPress={onLinkPress} />);
  // Waits for the text, because the renderer is loaded asynchronously.
  for (const link of await screen.findAllByText('link')) await fireEvent.press(link);
  expect(onLinkPress.mock.calls.flat()).toEqual(safe);
});
