/*
 * Holds the data for keyboards, mice, headsets and mousepads, each line pairing fixed features
 * with groups of options. A product takes one option from each group, and the option's name,
 * surcharge, features and colours come on top of those of the line. A feature that varies is set
 * in one option group and left out of the line's specs, so the two sources do not compete. Braced
 * words in the sales text must match one of those feature names exactly, accents included.
 */
import { choicesOf, colours, type Choice, type Line } from './line.ts';

/**
 * The label goes into the product name and the feel only into the features: switches('Pluma', 20,
 * 'lineares') gives the name "switch Pluma", a surcharge of 20 and Teclas as "Mecânicas,
 * lineares". The surcharge is passed per call because it depends on the line: Pluma costs 20 more
 * on 601, where Grilo is the basic switch, but nothing extra on 602. A line using these options
 * leaves Teclas out of its own specs, while 603, which has no switch group, states it there.
 */
const switches = (name: string, price: number, feel: string): Choice => ({
  name: `switch ${name}`,
  price,
  specs: { Teclas: `Mecânicas, ${feel}` },
});

export const keyboards: Line[] = [
  {
    id: 601,
    subcategory: 61,
    name: 'Teclado Mecânico Truvak Martelo',
    brand: 'Truvak',
    model: 'MT',
    price: 349,
    about:
      'Cada tecla responde no mesmo instante, mesmo com várias apertadas. O Martelo tem luz por tecla, corpo de metal e teclas que você troca sem solda.',
    highlights: ['Luz por tecla', 'Troca de teclas sem solda', 'Corpo de metal'],
    specs: {
      Layout: 'ABNT2 completo',
      'Teclado numérico': 'Sim',
      Conectividade: 'USB-C',
      Iluminação: 'RGB por tecla',
      'Tamanho do fio': '1,8 m, removível',
      Peso: '0,95 kg',
    },
    choices: [
      [
        switches('Grilo', 0, 'com clique'),
        switches('Pluma', 20, 'lineares'),
        switches('Casca', 20, 'táteis'),
      ],
      colours(['Preto', '#2a2d34', '#e0484d'], ['Branco', '#e4e4e6', '#6b7cff']),
    ],
    look: { shape: 'keyboard', body: '#2a2d34', accent: '#e0484d', style: 'gamer' },
    released: '2025-02',
  },
  {
    id: 602,
    subcategory: 61,
    name: 'Teclado Mecânico Compacto Truvak Lasca',
    brand: 'Truvak',
    model: 'LS',
    price: 299,
    about:
      'Sem as teclas que você não usa, sobra mesa para o mouse. O Lasca é pequeno, pesado o bastante para não escorregar e funciona {Conectividade}.',
    highlights: ['60% do tamanho', 'Teclas de duas cores', 'Espuma que abafa o som'],
    specs: {
      Layout: 'ABNT2 compacto, 65 teclas',
      'Teclado numérico': 'Não',
      Iluminação: 'RGB',
      Peso: '0,65 kg',
    },
    choices: [
      colours(
        ['Creme', '#e9e6df', '#e58f65'],
        ['Grafite', '#3a3d45', '#35c7a5'],
        ['Lilás', '#cfc6e2', '#7c5fd0'],
      ),
      [switches('Pluma', 0, 'lineares'), switches('Casca', 0, 'táteis')],
      [
        { specs: { Conectividade: 'com cabo USB-C', 'Tamanho do fio': '1,6 m, removível' } },
        {
          name: 'sem fio',
          price: 130,
          specs: {
            Conectividade: 'com cabo, Bluetooth e 2,4 GHz',
            'Tamanho do fio': '1,6 m, removível',
          },
        },
      ],
    ],
    look: { shape: 'keyboard', body: '#e9e6df', accent: '#e58f65', style: 'compact' },
    released: '2025-08',
  },
  {
    id: 603,
    subcategory: 62,
    name: 'Teclado Sem Fio Norv Brando',
    brand: 'Norv',
    model: 'BD',
    price: 159,
    about:
      'Macio, silencioso e sem fio: o Brando troca entre três aparelhos com uma tecla e passa {Bateria} sem pedir carga.',
    highlights: ['Três aparelhos, uma tecla', 'Teclas silenciosas', 'Liga sozinho ao toque'],
    specs: {
      Teclas: 'Membrana de perfil baixo',
      Layout: 'ABNT2 completo',
      'Teclado numérico': 'Sim',
      Conectividade: 'Bluetooth e 2,4 GHz',
      Peso: '0,48 kg',
    },
    choices: [
      colours(
        ['Prata', '#c7ccd3', '#5b7fd0'],
        ['Grafite', '#454a53', '#8fb3d9'],
        ['Rosa', '#dcb9b6', '#b5647c'],
      ),
      [
        { specs: { Bateria: 'até 18 meses com duas pilhas' } },
        {
          name: 'recarregável',
          price: 60,
          specs: { Bateria: 'até 4 meses com a bateria interna' },
        },
      ],
    ],
    look: { shape: 'keyboard', body: '#c7ccd3', accent: '#5b7fd0', style: 'light' },
    released: '2025-01',
  },
];

export const mice: Line[] = [
  {
    id: 701,
    subcategory: 71,
    name: 'Mouse Gamer Truvak Bote',
    brand: 'Truvak',
    model: 'BT',
    price: 189,
    about:
      'Leve na mão e firme na mira. O sensor do Bote lê até {Resolução}, e os seis botões guardam seus comandos na memória do próprio mouse.',
    highlights: [
      'Memória para cinco perfis',
      'Pés que deslizam',
      'Botões para 70 milhões de cliques',
    ],
    specs: {
      Sensor: 'Óptico',
      Cliques: '70 milhões',
      Botões: '6 botões programáveis',
      Iluminação: 'RGB',
    },
    choices: [
      choicesOf('Resolução', ['12.000 DPI', 0], ['26.000 DPI', 120]),
      colours(
        ['Preto', '#25282f', '#7ed957'],
        ['Branco', '#e2e3e6', '#e0484d'],
        ['Azul', '#2f4668', '#4fc3ff'],
      ),
      [
        { specs: { Conectividade: 'Cabo USB', Peso: '69 g' } },
        {
          name: 'sem fio',
          price: 150,
          specs: { Conectividade: 'Sem fio de 2,4 GHz e cabo', Peso: '74 g' },
        },
      ],
    ],
    look: { shape: 'mouse', body: '#25282f', accent: '#7ed957', style: 'gamer' },
    released: '2025-04',
  },
  {
    id: 702,
    subcategory: 72,
    name: 'Mouse Sem Fio Norv Seixo',
    brand: 'Norv',
    model: 'SX',
    price: 79,
    about:
      'Redondo como pedra de rio, o Seixo cabe em qualquer mão e quase não faz som. Uma pilha dura {Bateria}, e o receptor se guarda dentro dele.',
    highlights: ['Cliques silenciosos', 'Serve para as duas mãos', 'Desliga sozinho'],
    specs: {
      Sensor: 'Óptico',
      Resolução: '1.600 DPI',
      Cliques: '5 milhões',
      Botões: '3 botões',
      Bateria: 'um ano',
      Peso: '85 g',
    },
    choices: [
      colours(
        ['Cinza', '#c9ced4', '#5b7fd0'],
        ['Preto', '#34373e', '#7ed957'],
        ['Rosa', '#dcb1b0', '#b5647c'],
        ['Verde', '#9db8a5', '#4f7d60'],
      ),
      choicesOf('Conectividade', ['2,4 GHz', 0], ['Bluetooth', 20]),
    ],
    look: { shape: 'mouse', body: '#c9ced4', accent: '#5b7fd0' },
    released: '2024-10',
  },
];

export const headsets: Line[] = [
  {
    id: 801,
    subcategory: 81,
    name: 'Headset Gamer Truvak Eco',
    brand: 'Truvak',
    model: 'EC',
    price: 259,
    about:
      'Passos à esquerda, tiro ao longe: o Eco mostra de onde vem cada som. As almofadas não esquentam, e o microfone corta o barulho da casa.',
    highlights: ['Som em volta', 'Almofadas que respiram', 'Microfone que se recolhe'],
    specs: {
      'Alto-falante': '50 mm',
      Microfone: 'Removível, com corte de ruído',
      Sensibilidade: '108 dB',
    },
    choices: [
      colours(
        ['Preto', '#2a2d34', '#e0484d'],
        ['Branco', '#e4e4e0', '#4f7dff'],
        ['Verde', '#3b4a42', '#8fdc5a'],
      ),
      [
        { specs: { Conexão: 'P3 e adaptador P2', Peso: '290 g' } },
        {
          name: 'sem fio',
          price: 240,
          specs: {
            Conexão: 'Receptor USB-C',
            'Funcionamento sem cabo': 'Até 40 horas',
            Peso: '320 g',
          },
        },
      ],
    ],
    look: { shape: 'headset', body: '#2a2d34', accent: '#e0484d', style: 'gamer' },
    released: '2025-05',
  },
  {
    id: 802,
    subcategory: 82,
    name: 'Headset Norv Recado',
    brand: 'Norv',
    model: 'RC',
    price: 189,
    about:
      'Para falar o dia todo e ser ouvido. O Recado pesa pouco, avisa com uma luz que você está em chamada e silencia o microfone com um toque.',
    highlights: ['Luz de chamada', 'Botão de silêncio', 'Haste que serve dos dois lados'],
    specs: {
      'Alto-falante': '40 mm',
      Microfone: 'Haste com corte de ruído',
      Sensibilidade: '102 dB',
    },
    choices: [
      colours(['Branco', '#e4e4e0', '#5b7fd0'], ['Grafite', '#444952', '#8fb3d9']),
      [
        { specs: { Conexão: 'USB-C e USB-A', Peso: '170 g' } },
        {
          name: 'Bluetooth',
          price: 160,
          specs: {
            Conexão: 'Bluetooth e USB-C',
            'Funcionamento sem cabo': 'Até 30 horas',
            Peso: '190 g',
          },
        },
      ],
    ],
    look: { shape: 'headset', body: '#e4e4e0', accent: '#5b7fd0' },
    released: '2025-03',
  },
];

/**
 * choicesOf uses the surface value twice, in the product name and as Superfície, so the word must
 * suit both: on 1102 the text reads "A superfície veloz combina". The lighting group of 1102 is
 * written by hand instead, because its feature is a long phrase while the name gets only "com
 * luz", or nothing for the basic model. That line has 3 × 2 × 2 = 12 combinations, up to 99 + 10 +
 * 90 = 199; 1101 has 8, at 39 or 44.
 */
export const mousepads: Line[] = [
  {
    id: 1101,
    subcategory: 111,
    name: 'Mousepad Norv Remanso',
    brand: 'Norv',
    model: 'RM',
    price: 39,
    about:
      'Base que não escorrega, tecido que não desfia e espaço certo para o mouse. O Remanso enrola para viajar e lava na torneira.',
    highlights: ['Costura em toda a borda', 'Base de borracha natural', 'Lavável'],
    specs: {
      Dimensões: '30 x 25 cm',
      'Resistente à água': 'Lavável',
      Espessura: '3 mm',
    },
    choices: [
      colours(
        ['Água', '#1d2a3a', '#3fb6a8'],
        ['Pôr do sol', '#3a2433', '#f08a5d'],
        ['Floresta', '#1f2f27', '#7fb069'],
        ['Noite', '#1b1f33', '#6b7cff'],
      ),
      choicesOf('Superfície', ['veloz', 0], ['precisa', 5]),
    ],
    look: { shape: 'mousepad', body: '#1d2a3a', accent: '#3fb6a8' },
    released: '2024-09',
  },
  {
    id: 1102,
    subcategory: 112,
    name: 'Mousepad Gamer Truvak Arena',
    brand: 'Truvak',
    model: 'AR',
    price: 99,
    about:
      'A mesa inteira vira pista: o Arena cobre teclado e mouse, segura tudo no lugar e tem {Iluminação}. A superfície {Superfície} combina com o seu jeito de mirar.',
    highlights: ['Cobre a mesa inteira', 'Costura em toda a borda', 'Não marca a madeira'],
    specs: {
      Dimensões: '90 x 40 cm',
      'Resistente à água': 'Lavável',
      Espessura: '4 mm',
    },
    choices: [
      colours(
        ['Magenta', '#22182f', '#d9436a'],
        ['Ciano', '#14252f', '#2fc9d6'],
        ['Âmbar', '#2c2118', '#f0a63c'],
      ),
      choicesOf('Superfície', ['veloz', 0], ['precisa', 10]),
      [
        { specs: { Iluminação: 'bordas coloridas, sem luz' } },
        { name: 'com luz', price: 90, specs: { Iluminação: 'luz RGB em toda a borda' } },
      ],
    ],
    look: { shape: 'mousepad', body: '#22182f', accent: '#d9436a', style: 'wide' },
    released: '2025-06',
  },
];
