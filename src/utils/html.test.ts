/*
 * Checks which markup the HTML helpers remove and, as much, which similar-looking text they must
 * leave alone. A row whose expected value is undefined or left out means that the input comes back
 * unchanged, through the default parameter of the test callback.
 */
import { escapeTextBrackets, extractFirstParagraph, sanitizeHtml, stripTags } from './html';

test.each([
  ['a<SCRIPT src="x">alert("</p>")</SCRIPT>b', 'ab'],
  ['<img src="a.png"onerror="x()" alt="a">', '<img src="a.png" alt="a">'],
  ["<a href=x ONCLICK = 'x()'>b</a>", '<a href=x>b</a>'],
  ['<img/onerror=alert(1)>', '<img/>'],
  ['<p title="a > b" onclick="x()">c</p>', '<p title="a > b">c</p>'],
  // Text that only resembles an event attribute is kept.
  ['<a href="/tv?utm_content=topo">TV</a>', undefined],
  ['<b>Descubra onde = 3</b> e onclick="nada"', undefined],
  ['<p title="saiba onde = 3 aqui">Veja</p>', undefined],
  ['<scripture>a</scripture>', undefined],
  ['a < b e <i', undefined],
  ['', undefined],
])('%s', (html, clean = html) => {
  expect(sanitizeHtml(html)).toBe(clean);
});

test.each([
  ['Suporte <suporte@norv.com.br>', undefined],
  ['veja <https://norv.com.br/ajuda> ou <www.norv.com.br>', undefined],
  ['5 < 6 e 7 > 3, <3', undefined],
  ['<P class="a">um</P ><br/><o:p>dois</o:p><!-- a --><?xml version="1.0"?>', 'umdois'],
  ['<img/onerror=f(1)><script src="https://a@b">f()</script>', 'f()'],
  ['<p"a">mal<br,>digitado</p.>', 'maldigitado'],
])('only tags are taken out of %s', (text, rest = text) => {
  expect(stripTags(text)).toBe(rest);
  // No row mixes tags with text brackets. If nothing was stripped, each "<" is text and becomes an
  // entity; otherwise escaping must change nothing.
  expect(escapeTextBrackets(text)).toBe(rest === text ? text.replaceAll('<', '&lt;') : text);
});

test.each([
  ['<div><P class="a">Um <b>dois</b></P><p>três</p></div>', 'Um <b>dois</b>'],
  ['<p>quebra\n</p><p>inteiro</p>', 'inteiro'],
  ['<div>nada</div>', ''],
  [undefined, ''],
])('the first paragraph of %j', (html, paragraph) => {
  // The pattern's dot doesn't match a line break, so the paragraph holding "\n" is passed over for
  // the next. Inner tags are kept.
  expect(extractFirstParagraph(html)).toBe(paragraph);
});
