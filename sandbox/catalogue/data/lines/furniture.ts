/*
 * Lists chairs, backpacks and lamps as plain data: a basic price, fixed features, sales text and
 * groups of options. Choosing one option per group gives a product, and each option's surcharge is
 * added to the basic price. Features that vary are left out of specs and set by every option of
 * one group, so a braced name in the text has a value whichever option is chosen. Some of the line
 * numbers are also listed in the kit table of kits.ts, so renumbering those here calls for the
 * same change there.
 */
import { choicesOf, colours, type Line } from './line.ts';

export const chairs: Line[] = [
  {
    id: 501,
    subcategory: 51,
    name: 'Cadeira Gamer Truvak Trono',
    brand: 'Truvak',
    model: 'TR',
    price: 1099,
    about:
      'Partidas longas pedem encosto alto, almofadas que seguram a lombar e espuma que não afunda. O Trono reclina até quase deitar e aguenta {Peso suportado}.',
    highlights: [
      'Reclina até 165 graus',
      'Almofadas de cabeça e lombar',
      'Rodas que não riscam o piso',
    ],
    specs: {
      'Densidade da espuma': '50 kg/m³',
      Pistão: 'Classe 4',
      Ajustes: 'Altura, encosto e braços',
      'Suporte lombar': 'Almofada ajustável',
      Dimensões: '70 x 130 x 70 cm',
      Peso: '21 kg',
    },
    choices: [
      colours(
        ['Preta e vermelha', '#2a2d34', '#e0484d'],
        ['Preta e azul', '#2a2d34', '#4f7dff'],
        ['Branca e rosa', '#e8e2e6', '#d98aa8'],
        ['Preta e verde', '#24272c', '#6fc95a'],
      ),
      choicesOf('Composição', ['couro sintético', 0], ['tecido', 120]),
      [
        { specs: { 'Peso suportado': '120 kg' } },
        { name: 'reforçada', price: 250, specs: { 'Peso suportado': '160 kg' } },
      ],
    ],
    look: { shape: 'chair', body: '#2a2d34', accent: '#e0484d', style: 'gamer' },
    released: '2024-12',
  },
  {
    id: 502,
    subcategory: 52,
    name: 'Cadeira de Escritório Norv Prumo',
    brand: 'Norv',
    model: 'PR',
    price: 899,
    about:
      'Oito horas sentado, sem dor nas costas. O encosto do Prumo respira, acompanha o corpo e trava onde você quiser; o apoio de cabeça e os braços sobem e descem.',
    highlights: ['Encosto que respira', 'Apoio de cabeça regulável', 'Montagem em dez minutos'],
    specs: {
      'Densidade da espuma': '45 kg/m³',
      Pistão: 'Classe 4',
      'Peso suportado': '130 kg',
      Composição: 'Tela e tecido',
      'Suporte lombar': 'Integrado ao encosto',
      Dimensões: '64 x 122 x 64 cm',
      Peso: '15 kg',
    },
    choices: [
      colours(
        ['Cinza', '#6b7480'],
        ['Azul', '#4a6484'],
        ['Preta', '#34373e'],
        ['Verde', '#5d7d6b'],
      ),
      choicesOf('Ajustes', ['com braços fixos', 0], ['com braços reguláveis', 180]),
    ],
    look: { shape: 'chair', body: '#6b7480', accent: '#5b7fd0' },
    released: '2025-02',
  },
];

/**
 * The sizes of 901 are written out instead of built with choicesOf, because each sets two
 * features: 20 litres goes with a 15,6" notebook and 28 litres with a 17" one. The smaller size
 * has a name but no price, so it stays at 219 while the larger costs 279. On 902 the notebook size
 * is fixed and the compartments vary, so Tamanho is in specs and Compartimentos in the options.
 * The text of 902 spells out "15,6 polegadas" without a placeholder, so a change to Tamanho must
 * be made there too.
 */
export const backpacks: Line[] = [
  {
    id: 901,
    subcategory: 91,
    name: 'Mochila Alçario Trilho',
    brand: 'Alçario',
    model: 'TL',
    price: 219,
    about:
      'Da aula para a academia sem trocar de mochila. O Trilho separa o notebook do resto, seca rápido e tem bolso escondido para a carteira. Leva {Capacidade} sem parecer cheio.',
    highlights: ['Bolso escondido nas costas', 'Fita para prender na mala', 'Zíper reforçado'],
    specs: {
      'Resistente à água': 'Tecido que repele água',
      Acolchoado: 'Costas e alças',
      Compartimentos: '3 compartimentos e 5 bolsos',
      Dimensões: '31 x 46 x 16 cm',
      Peso: '0,8 kg',
    },
    choices: [
      colours(
        ['Azul-petróleo', '#3d5a6c', '#e58f65'],
        ['Verde-musgo', '#5f6f52', '#e2b04a'],
        ['Terracota', '#b5674c', '#f0d9b0'],
        ['Preta', '#33363d', '#6fc95a'],
      ),
      [
        { name: '20 litros', specs: { Capacidade: '20 litros', Tamanho: 'Notebook de até 15,6"' } },
        {
          name: '28 litros',
          price: 60,
          specs: { Capacidade: '28 litros', Tamanho: 'Notebook de até 17"' },
        },
      ],
    ],
    look: { shape: 'backpack', body: '#3d5a6c', accent: '#e58f65' },
    released: '2025-01',
  },
  {
    id: 902,
    subcategory: 92,
    name: 'Mochila Executiva Alçario Pauta',
    brand: 'Alçario',
    model: 'PA',
    price: 329,
    about:
      'Discreta na reunião, prática no aeroporto. A Pauta abre como mala, tem porta USB para a bateria externa e um forro que abraça notebooks de até 15,6 polegadas.',
    highlights: ['Abre como mala', 'Passagem para cabo USB', 'Zíperes com trava'],
    specs: {
      'Resistente à água': 'Tecido que repele água',
      Acolchoado: 'Notebook, costas e alças',
      Tamanho: 'Notebook de até 15,6"',
      Dimensões: '30 x 44 x 13 cm',
      Peso: '1,0 kg',
    },
    choices: [
      colours(
        ['Grafite', '#33363d', '#9aa1ad'],
        ['Azul-marinho', '#2b3a55', '#c9a26b'],
        ['Cinza', '#7c838d', '#30343b'],
      ),
      [
        { specs: { Capacidade: '18 litros', Compartimentos: '2 compartimentos e 4 bolsos' } },
        {
          name: 'expansível',
          price: 90,
          specs: { Capacidade: '25 litros', Compartimentos: '3 compartimentos e 6 bolsos' },
        },
      ],
    ],
    look: { shape: 'backpack', body: '#33363d', accent: '#9aa1ad', style: 'smart' },
    released: '2025-05',
  },
];

/**
 * A placeholder's value has to suit its place in the sentence. {Alimentação} on 1001 is a sentence
 * of its own and {Controle} on 1003 opens one, so their values start with a capital; {Carregador}
 * on 1002 follows "e" and starts in lower case. Kits for monitors of subcategories 31 and 32 use
 * ids 1003000 to 1003002, so 1003, with 2 × 2 = 4 combinations, cannot lose an option from either
 * group. These ids have seven digits, so a line id is not simply the first three.
 */
export const lamps: Line[] = [
  {
    id: 1001,
    subcategory: 101,
    name: 'Luminária de Mesa Vislumo Garça',
    brand: 'Vislumo',
    model: 'GA',
    price: 199,
    about:
      'Luz onde você lê, não nos olhos. A Garça dobra em dois pontos, muda do branco ao amarelo com um toque e lembra o último ajuste. {Alimentação}.',
    highlights: ['Três tons de luz', 'Toque para ligar e ajustar', 'Sem cintilação'],
    specs: {
      LED: '10 W, 800 lumens',
      Iluminação: 'De branca a amarela, em 10 níveis',
      Dimensões: '18 x 45 x 40 cm',
      Peso: '1,1 kg',
    },
    choices: [
      colours(
        ['Branca', '#e8e8e4'],
        ['Preta', '#2f333b'],
        ['Cobre', '#b9805c'],
        ['Verde', '#7fa08a'],
      ),
      [
        { specs: { Alimentação: 'Ligada pela USB-C' } },
        { name: 'com bateria', price: 80, specs: { Alimentação: 'Bateria para 12 horas' } },
      ],
    ],
    look: { shape: 'lamp', body: '#e8e8e4', accent: '#7ed957' },
    released: '2025-03',
  },
  {
    id: 1002,
    subcategory: 101,
    name: 'Luminária de Mesa Vislumo Régua',
    brand: 'Vislumo',
    model: 'RG',
    price: 249,
    about:
      'Um traço de luz sobre a mesa inteira. A Régua ilumina o teclado e o caderno por igual, tem sensor que segue a luz do dia e {Carregador}.',
    highlights: ['Ilumina a mesa por igual', 'Sensor de luz do dia', 'Desliga sozinha'],
    specs: {
      LED: '14 W, 1.100 lumens',
      Iluminação: 'De branca a amarela, contínua',
      Alimentação: 'Tomada, bivolt',
      Dimensões: '40 x 42 x 12 cm',
      Peso: '1,4 kg',
    },
    choices: [
      colours(['Preta', '#2f333b'], ['Branca', '#e6e6e3'], ['Prata', '#b9bec6']),
      [
        { specs: { Carregador: 'porta USB para o celular' } },
        {
          name: 'com carregador sem fio',
          price: 110,
          specs: { Carregador: 'carregador sem fio na base' },
        },
      ],
    ],
    look: { shape: 'lamp', body: '#2f333b', accent: '#e58f65', style: 'bar' },
    released: '2025-06',
  },
  {
    id: 1003,
    subcategory: 102,
    name: 'Barra de Luz Vislumo Cumeeira',
    brand: 'Vislumo',
    model: 'CM',
    price: 279,
    about:
      'Presa no alto da tela, a Cumeeira ilumina a mesa sem refletir no monitor e sem ocupar espaço. {Controle} e luz que descansa os olhos à noite.',
    highlights: ['Não reflete na tela', 'Encaixa sem parafusos', 'Luz de fundo para a parede'],
    specs: {
      LED: '8 W, 500 lux na mesa',
      Iluminação: 'De branca a amarela, contínua',
      Alimentação: 'USB-C do próprio monitor',
      Dimensões: '45 x 9 x 9 cm',
      Peso: '0,5 kg',
    },
    choices: [
      colours(['Preta', '#2f333b'], ['Prata', '#c3c7cd']),
      [
        { specs: { Controle: 'Botões de toque na barra' } },
        {
          name: 'com controle sem fio',
          price: 120,
          specs: { Controle: 'Controle giratório sem fio' },
        },
      ],
    ],
    look: { shape: 'lightBar', body: '#2f333b', accent: '#5b7fd0' },
    released: '2025-09',
  },
];
