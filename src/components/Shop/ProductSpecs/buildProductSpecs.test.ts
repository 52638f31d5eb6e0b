/*
 * Runs `buildProductSpecs` on sample products and compares each entry as one readable line. An
 * icon is an SVG path, so it is translated back to its drawing name before the comparison.
 */
import { buildProductSpecs } from './buildProductSpecs';
import drawings from './drawings.json';

/**
 * Maps each path to its name; if two names had the same path, the later one would win.
 */
const named = Object.fromEntries(Object.entries(drawings).map(([name, path]) => [path, name]));

/** Formats each entry as "Label: value (icon)". */
function specs(categories: string[] | undefined, fields: Record<string, unknown>) {
  // Each field is also named in `Icones`, because only the names listed there are considered.
  const product = { productId: '1', productName: '', items: [], categories, ...fields };
  return buildProductSpecs({ Icones: Object.keys(fields), ...product }).map(
    ({ label, value, Icon }) => `${label}: ${value}${Icon ? ` (${named[Icon]})` : ''}`,
  );
}

// `Modelo` fails the name filter and the screen is dropped for its empty value. `Peso` passes, but
// has no entry for computers, so it appears without an icon.
test('a computer lists its operating system first and omits unlisted and empty fields', () => {
  expect(
    specs(['/Notebooks/Gamer/'], {
      'ícone - Processador e GPU': ['T8'],
      Modelo: ['TV16'],
      'Icone - Tela': '',
      Peso: ['2 kg'],
      'Icone - Sistema Operacional': ['WINDOWS 11'],
    }),
  ).toEqual([
    'Sistema Operacional: WINDOWS 11 (windows)',
    'Processador e GPU: T8 (gpu)',
    'Peso: 2 kg',
  ]);
});

// The first case is in two categories, and monitors win because they come first. The last one has
// no entry for accessories, so its label is the field name without "Icone - ".
test.each([
  [
    ['/Notebook/', '/MONITORES/'],
    'Icone - Tipo de tela',
    'OLED com IPS',
    'Tipo de tela: OLED com IPS (ips)',
  ],
  [['/monitores/'], 'Icone - Tipo de tela', 'Curva avançada', 'Tipo de tela: Curva avançada (va)'],
  [['/monitores/'], 'Icone - Tipo de tela', 'TN', 'Tipo de tela: TN (screen)'],
  [['/Desktop/'], 'Icone - Sistema Operacional', 'NorvOS', 'Sistema Operacional: NorvOS (SO)'],
  [
    ['/Projetores/'],
    'Icone - Vida util da lampada',
    '20 mil horas',
    'Vida útil da lâmpada: 20 mil horas (lifespan)',
  ],
  [['/Cadeira Gamer/'], 'Icone - Peso Suportado', '150 kg', 'Peso suportado: 150 kg (lifespan)'],
  [
    undefined,
    'Icone - Sensor óptico  (mouse)',
    '12.000',
    'Sensor óptico (mouse): 12.000 (mouseDPI)',
  ],
  [['/Mouses/'], 'Icone - Processador', 'T4', 'Processador: T4'],
])('%j, "%s" of "%s": %s', (categories, name, value, line) => {
  expect(specs(categories, { [name]: [value] })).toEqual([line]);
});

test('there are no entries without a product or without `Icones`', () => {
  expect(buildProductSpecs(null)).toEqual([]);
  expect(buildProductSpecs({ productId: '1', productName: '', items: [] })).toEqual([]);
});
