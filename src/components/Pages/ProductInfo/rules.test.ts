import { descriptionSource } from './Description/descriptionSource';
import { getProductSubtitle, getProductTitle } from './Questions/skuTitle';

test.each([
  ['Zelo Z15 8GB Z15 Prata', 'Z15', 'Zelo  Z15 ', '8GB '],
  [`Zelo Z15 ${'a'.repeat(55)}`, 'Z15', 'Zelo  Z15 ', 'a'.repeat(55)],
  [`Zelo Z15 ${'a'.repeat(56)}`, 'Z15', 'Zelo  Z15 ', `${'a'.repeat(55)}...`],
  ['Zelo', 'Z15', 'Zelo Z15 ', null],
  ['Zelo 15', '', 'Zelo 15', null],
  ['Zelo', 'Zelo', 'Zelo', null],
])('splits the name "%s" at "%s"', (name, complementName, title, subtitle) => {
  const sku = { name, complementName };
  expect([getProductTitle(sku), getProductSubtitle(sku)]).toEqual([title, subtitle]);
});

const EMPTY = { html: expect.stringContaining('36px;"></div>') };

test.each([
  ['<p>Olá</p>', { html: expect.stringContaining('36px;"><p>Olá</p></div>') }],
  ['', { html: expect.stringContaining('>Resumo</div>') }],
  [`Veja <iframe SRC = '//v.example/1?a=1&amp;b=2'>`, { uri: 'https://v.example/1?a=1&b=2' }],
  [
    '<img src="https://i.example/1"><iframe src="https://v.example/1">',
    { uri: 'https://i.example/1' },
  ],
  ['<iframe src="javascript:alert(1)">', EMPTY],
  ['<iframe src="data:text/html,x">', EMPTY],
  ['um iframe sem endereço', EMPTY],
])('the description %j', (text, source) => {
  expect(descriptionSource({ 'SOBRE O PRODUTO': [text], description: 'Resumo' }).source).toEqual(
    source,
  );
});
