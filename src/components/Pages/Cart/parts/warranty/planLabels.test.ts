import { planInForceLabel, shortLabel } from './planLabels';

test.each([
  ['EW', 'Garantia Estendida +12 meses Notebooks', 'Garantia Estendida 12 meses Notebooks'],
  ['EW', 'Garantia Estendida', 'Garantia Estendida '],
  ['ADT', 'Danos +12 meses  notebooks e mais', '12 meses'],
  ['ADT', 'Danos Acidentais Monitores 1 ano', 'Danos Acidentais'],
])('a plan in force of %s, %s', (code, label, shown) => {
  expect(planInForceLabel(code, label)).toBe(shown);
});

test('a label that is only a product category is kept whole', () => {
  expect(shortLabel(' Notebooks 1 ano')).toBe(' Notebooks 1 ano');
});
