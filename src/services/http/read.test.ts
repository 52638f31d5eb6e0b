import { advanceTime } from '../../../test/clock';
import {
  completeList,
  flag,
  id,
  lazy,
  list,
  listInPlace,
  mapOf,
  number,
  oneOfTypes,
  openRecord,
  postedRecord,
  raw,
  read,
  type Reader,
  record,
  text,
} from './read';

const tag = record({ nome: text, reviews: list(number) }, 'nome');

interface Menu {
  name?: string;
  children?: Menu[];
}
const menu: Reader<Menu> = record({ name: text, children: list(lazy(() => menu)) });
const block = oneOfTypes({ banner: record({ image: text }, 'image'), text: record({}) });

test.each<[string, Reader<unknown>, unknown, unknown]>([
  ['a text', record({ a: text, b: text, c: text }), { a: 5, b: true, c: {} }, { a: '5' }],
  ['a number', list(number), [1, '2.5', '', ' ', 'abc', true, null, [3]], [1, 2.5]],
  ['a flag', list(flag), [true, 'false', 0, 1, 'sim', 2, null], [true, false, false, true]],
  ['an id', list(id), ['1', 1, {}, false], ['1', 1]],
  ['entries without a needed field', list(tag), [{ nome: 1, x: 1 }, {}, 'a'], [{ nome: '1' }]],
  ['a list as a record', tag, { nome: 'a', reviews: { 0: 1 } }, { nome: 'a' }],
  ['parallel lists', listInPlace(text, ''), ['a', null, {}, 'b'], ['a', '', '', 'b']],
  ['a complete list', record({ a: completeList(text) }), { a: ['a', null] }, {}],
  ['a map', mapOf(text), { 1: 'a', 2: 3, constructor: [], x: null }, { 1: 'a', 2: '3' }],
  [
    'other fields',
    openRecord({ a: text }, list(text)),
    { a: 1, b: ['x'], c: 1 },
    { a: '1', b: ['x'] },
  ],
  [
    'a record that is posted back',
    postedRecord({ phone: text, age: text }),
    { phone: 11, age: {}, name: null, other: { deep: null } },
    { phone: '11', name: null, other: { deep: null } },
  ],
  [
    'records of its own kind',
    menu,
    { name: 'a', children: [{ name: 'b', children: [7, { name: {} }] }] },
    { name: 'a', children: [{ name: 'b', children: [{}] }] },
  ],
  [
    'several kinds',
    list(block),
    [{ type: 'banner' }, { type: 'banner', image: 'a' }, { type: 'constructor' }, {}],
    [{ type: 'banner', image: 'a' }],
  ],
  ['a passed-on value', record({ a: raw }), { a: [null, {}] }, { a: [null, {}] }],
])('%s: what can’t be read counts as missing', (_, declaration, body, expected) => {
  expect(read(declaration, body)).toStrictEqual(expected);
});

test.each([
  [tag, '<html>'],
  [tag, null],
  [tag, [{ nome: 'a' }]],
  [tag, {}],
  [list(tag), { nome: 'a' }],
])('another outer shape is a failed request (%#)', (declaration: Reader<unknown>, body) => {
  expect(() => read(declaration, body)).toThrow('The response is not');
});

test('a gateway’s error record is a failed request, also where every field is optional', () => {
  const anything = record({ message: text, open: flag });
  expect(() => read(anything, { message: 'Bad gateway', statusCode: 502 })).toThrow();
  expect(read(anything, { message: 'Fechado', open: false })).toEqual({
    message: 'Fechado',
    open: false,
  });
});

test('fields of another type are logged once and together, without their values', async () => {
  const customer = record({ email: text, cpf: text, home: record({ zip: text }) });
  for (let visit = 0; visit < 2; visit++) {
    read(customer, { email: ['ana@exemplo.com'], cpf: null, home: { zip: { code: '01310' } } });
  }
  await advanceTime(10_000);
  await sandbox.settled();
  const logs = sandbox.requests('POST /admin/super-app/superapp-logs');
  expect(logs).toHaveLength(1);
  expect(logs[0]!.body).toContain('email {email,cpf,home}, zip {zip}');
  expect(logs[0]!.body).not.toMatch(/ana@|01310/);
});
