/*
 * Defines monitors and projectors as product lines whose options cover size, refresh rate, panel,
 * resolution, brightness and colour. A local helper makes a screen size a single option that sets
 * three features together, while the imported helpers build options that vary in one feature or in
 * colour. A product takes one option from each group, and the surcharges add up on the line's
 * price. Shape and proportions for the drawing come from the line's look, and colour options
 * supply the body and sometimes the accent.
 */
import { choicesOf, colours, type Choice, type Line } from './line.ts';

/** A screen size with its resolution. */
const size = (inches: string, resolution: string, price: number, aspect?: number): Choice => ({
  name: `${inches} ${resolution}`,
  price,
  specs: { Tela: `${inches} ${resolution}`, 'Tamanho da tela': inches, Resolução: resolution },
  look: aspect ? { aspect } : {},
});

export const monitors: Line[] = [
  {
    id: 301,
    subcategory: 31,
    name: 'Monitor Gamer Truvak Vigia',
    brand: 'Truvak',
    model: 'VG',
    price: 1199,
    about:
      'Veja o adversário antes: o Vigia atualiza a imagem a {Taxa de atualização}, responde em {Tempo de resposta} e não deixa rastro. A base gira, inclina e sobe até a altura dos olhos.',
    highlights: ['Sincronia adaptativa', 'Mira na tela', 'Luz no anel traseiro'],
    specs: {
      Painel: 'IPS',
      'Tempo de resposta': '1 ms',
      Ergonomia: 'Altura, giro e inclinação',
      Tecnologia: 'HDR e sincronia adaptativa',
      Conexões: '2 HDMI, DisplayPort e áudio',
    },
    choices: [
      [size('24"', 'Full HD', 0), size('27"', 'QHD', 600), size('32"', '4K', 1900)],
      choicesOf('Taxa de atualização', ['165 Hz', 0], ['180 Hz', 150], ['240 Hz', 550]),
      colours(['Preto', '#2c2f36', '#d9436a'], ['Branco', '#dfe1e6', '#6b7cff']),
    ],
    look: { shape: 'monitor', body: '#2c2f36', accent: '#d9436a', aspect: 16 / 9, style: 'gamer' },
    released: '2025-06',
  },
  {
    id: 302,
    subcategory: 32,
    name: 'Monitor Vislumo Clareira',
    brand: 'Vislumo',
    model: 'CL',
    price: 749,
    about:
      'Texto nítido e luz que não cansa: o Clareira tem filtro de luz azul, painel {Painel} e bordas finas para usar dois lado a lado. Um cabo USB-C leva imagem e carrega o notebook.',
    highlights: [
      'Filtro de luz azul',
      'Bordas finas dos três lados',
      'Carrega o notebook pela USB-C',
    ],
    specs: {
      Painel: 'IPS',
      'Taxa de atualização': '100 Hz',
      'Tempo de resposta': '5 ms',
      Ergonomia: 'Altura e inclinação',
      Tecnologia: 'Filtro de luz azul',
      Conexões: 'USB-C, 2 HDMI e áudio',
    },
    choices: [
      [size('24"', 'Full HD', 0), size('27"', 'Full HD', 200), size('27"', '4K', 1150)],
      colours(['Preto', '#2f3238'], ['Prata', '#cdd1d6'], ['Branco', '#e6e8eb']),
    ],
    look: { shape: 'monitor', body: '#2f3238', accent: '#4f7dd9', aspect: 16 / 9 },
    released: '2025-01',
  },
  {
    id: 303,
    subcategory: 33,
    name: 'Monitor Ultrawide Vislumo Horizonte',
    brand: 'Vislumo',
    model: 'HZ',
    price: 2199,
    about:
      'Duas janelas inteiras na mesma tela, sem a moldura no meio. O Horizonte mostra a planilha e a reunião, a linha do tempo e o vídeo, com {Taxa de atualização} para jogar depois.',
    highlights: [
      'Divide a tela em até quatro partes',
      'Dois computadores, um teclado',
      'Alto-falantes embutidos',
    ],
    specs: {
      'Tempo de resposta': '4 ms',
      Ergonomia: 'Altura, giro e inclinação',
      Tecnologia: 'Divisão de tela',
      Conexões: 'USB-C, 2 HDMI, DisplayPort e áudio',
    },
    choices: [
      [size('29"', 'WFHD', 0), size('34"', 'WQHD', 900)],
      choicesOf('Painel', ['IPS', 0], ['VA', -120], ['OLED', 2600]),
      choicesOf('Taxa de atualização', ['100 Hz', 0], ['144 Hz', 280]),
      colours(['Preto', '#2c2f36'], ['Prata', '#d8dbe0']),
    ],
    look: { shape: 'monitor', body: '#2c2f36', accent: '#e58f65', aspect: 21 / 9 },
    released: '2025-08',
  },
];

/**
 * Here resolution and brightness are separate groups, so every pairing exists: 401 has 2 × 2 × 3 =
 * 12 combinations from 1499 to 1499 + 700 + 450 = 2649, and 402 has 8 from 3299 to 6799. choicesOf
 * names the basic options too, so even the cheapest product carries its resolution and brightness
 * in its name. On 402, {Brilho} follows the chosen option, but "200 polegadas" is typed into the
 * text and repeated in Projeção, so both need the same edit.
 */
export const projectors: Line[] = [
  {
    id: 401,
    subcategory: 41,
    name: 'Projetor Portátil Vislumo Vaga-lume',
    brand: 'Vislumo',
    model: 'VL',
    price: 1499,
    about:
      'Cinema na parede do quarto, na varanda ou no acampamento. O Vaga-lume tem bateria para um filme inteiro, endireita a imagem sozinho e cabe na palma da mão.',
    highlights: ['Bateria de duas horas e meia', 'Foco automático', 'Caixa de som embutida'],
    specs: {
      Projeção: 'De 40 a 120 polegadas',
      'Vida útil da lâmpada': '30.000 horas',
      'Correção de imagem': 'Automática, para cima e para os lados',
      'Sistema de projeção': 'LED com microespelhos',
      Conexões: 'HDMI, USB-C e áudio',
      Peso: '0,9 kg',
    },
    choices: [
      choicesOf('Resolução', ['HD', 0], ['Full HD', 700]),
      choicesOf('Brilho', ['300 ANSI lumens', 0], ['500 ANSI lumens', 450]),
      colours(['Grafite', '#3a3f49'], ['Branco', '#e9eaec'], ['Verde', '#6f9683']),
    ],
    look: { shape: 'projector', body: '#3a3f49', accent: '#7ed957', style: 'portable' },
    released: '2025-07',
  },
  {
    id: 402,
    subcategory: 42,
    name: 'Projetor Vislumo Plateia',
    brand: 'Vislumo',
    model: 'PL',
    price: 3299,
    about:
      'Uma tela de até 200 polegadas com as luzes acesas. O Plateia tem {Brilho}, cores de cinema e pouco atraso para jogar; funciona na sala e na sala de reunião.',
    highlights: ['Imagem clara de dia', 'Modo de jogo com 16 ms', 'Zoom sem mexer no aparelho'],
    specs: {
      Projeção: 'De 60 a 200 polegadas',
      'Vida útil da lâmpada': '20.000 horas',
      'Correção de imagem': 'Nos quatro cantos',
      'Sistema de projeção': 'Laser com microespelhos',
      Conexões: '2 HDMI, 2 USB-A, rede e áudio',
      Peso: '3,8 kg',
    },
    choices: [
      choicesOf('Resolução', ['Full HD', 0], ['4K', 2600]),
      choicesOf('Brilho', ['2.500 ANSI lumens', 0], ['3.800 ANSI lumens', 900]),
      colours(['Branco', '#f0f1f3'], ['Preto', '#2e3137']),
    ],
    look: { shape: 'projector', body: '#f0f1f3', accent: '#4f7dd9' },
    released: '2025-04',
  },
];
