/*
 * Describes the tower, mini and all-in-one computers as product lines that draw on a shared set of
 * parts. The options are unpacked from the parts module into local names, and each line then
 * arranges them in groups, from which a product takes one option each. Lines differ in the shared
 * options they admit, so a price changed in parts.ts can reach several of them at once. Colours
 * are set here, line by line.
 */
import { colours, type Line } from './line.ts';
import * as parts from './parts.ts';

const { t4, t6, t8, t9, windows, windowsPro, norvOs } = parts;
/**
 * Each list is a complete option group, ordered from the basic size or card upwards, which lets a
 * line drop the low end with slice(1).
 */
const { smallMemory, largeMemory, smallDrives, largeDrives, gamerGraphics } = parts;

export const desktops: Line[] = [
  {
    id: 201,
    subcategory: 21,
    name: 'Desktop Gamer Truvak Forja',
    brand: 'Truvak',
    model: 'FJ50',
    price: 5299,
    about:
      'Três ventoinhas na frente, vidro na lateral e {Placa de vídeo} para jogar no alto. O Forja já vem montado e testado: é ligar, instalar os jogos e começar.',
    highlights: [
      'Painel frontal em tela de aço',
      'Lateral de vidro temperado',
      'Espaço para crescer',
    ],
    specs: {
      Fonte: '650 W com selo de eficiência',
      Conexões: 'USB-C, 6 USB-A, HDMI, 3 DisplayPort, rede e áudio',
      'Rede sem fio': 'Wi-Fi 6E e Bluetooth 5.3',
      Dimensões: '21 x 45 x 42 cm',
      Peso: '9,8 kg',
    },
    choices: [
      gamerGraphics,
      [t6, t8, t9],
      largeMemory,
      largeDrives,
      [windows, norvOs],
      colours(['Preto', '#25282f', '#5f7cff'], ['Branco', '#e4e6ea', '#d95fc0']),
    ],
    look: { shape: 'tower', body: '#25282f', accent: '#5f7cff', style: 'mesh' },
    released: '2025-05',
  },
  {
    id: 202,
    subcategory: 21,
    name: 'Desktop Gamer Truvak Bigorna',
    brand: 'Truvak',
    model: 'BG90',
    price: 9899,
    about:
      'Para quem joga em 4K e transmite ao mesmo tempo. O Bigorna tem refrigeração líquida, {Memória RAM} e {Placa de vídeo}, com cabos arrumados e luzes que você controla.',
    highlights: [
      'Refrigeração líquida',
      'Frente fechada e silenciosa',
      'Luzes controladas por aplicativo',
    ],
    specs: {
      Fonte: '850 W com selo de eficiência',
      Conexões: '2 USB-C, 7 USB-A, HDMI, 3 DisplayPort, rede e áudio',
      'Rede sem fio': 'Wi-Fi 7 e Bluetooth 5.4',
      Dimensões: '23 x 48 x 46 cm',
      Peso: '13,5 kg',
    },
    choices: [
      gamerGraphics.slice(1),
      [t8, t9],
      largeMemory.slice(1),
      largeDrives.slice(1),
      [windows],
      colours(['Branco', '#e4e6ea', '#e0484d'], ['Preto', '#2a2c31', '#35c7a5']),
    ],
    look: { shape: 'tower', body: '#e4e6ea', accent: '#e0484d' },
    released: '2025-08',
  },
  {
    id: 203,
    subcategory: 22,
    name: 'Mini PC Norv Semente',
    brand: 'Norv',
    model: 'SM10',
    price: 1999,
    about:
      'Um computador inteiro do tamanho de um livro de bolso. O Semente fica atrás do monitor ou ao lado da TV, não faz barulho e liga duas telas ao mesmo tempo.',
    highlights: ['Suporte para prender no monitor', 'Duas telas em 4K', 'Consome pouca energia'],
    specs: {
      'Placa de vídeo': 'Integrada',
      Fonte: '65 W externa',
      Conexões: '2 USB-C, 4 USB-A, 2 HDMI, rede e áudio',
      'Rede sem fio': 'Wi-Fi 6 e Bluetooth 5.2',
      Dimensões: '12 x 4 x 12 cm',
      Peso: '0,6 kg',
    },
    choices: [
      [t4, t6, t8],
      smallMemory,
      smallDrives,
      [windows, norvOs, windowsPro],
      colours(['Cinza', '#8d949e'], ['Branco', '#dadde1']),
    ],
    look: { shape: 'minipc', body: '#8d949e', accent: '#7ed957' },
    released: '2025-03',
  },
  {
    id: 204,
    subcategory: 23,
    name: 'Computador Tudo em Um Norv Janela 24"',
    brand: 'Norv',
    model: 'JN24',
    price: 3699,
    about:
      'Tela, som, câmera e computador em uma peça só, com um único fio na tomada. O Janela vem com teclado e mouse sem fio e fica bonito na sala ou na recepção.',
    highlights: ['Teclado e mouse incluídos', 'Câmera que se esconde', 'Um fio só'],
    specs: {
      Tela: '23,8" Full HD IPS',
      'Tamanho da tela': '23,8"',
      'Placa de vídeo': 'Integrada',
      Conexões: 'USB-C, 4 USB-A, HDMI, rede e áudio',
      'Rede sem fio': 'Wi-Fi 6 e Bluetooth 5.2',
      Dimensões: '54 x 41 x 18 cm',
      Peso: '5,2 kg',
    },
    choices: [
      [t4, t6, t8],
      smallMemory,
      smallDrives,
      [windows, windowsPro],
      colours(['Branco', '#dfe2e6'], ['Preto', '#2c2f35']),
    ],
    look: { shape: 'allInOne', body: '#dfe2e6', accent: '#5ba58c', aspect: 16 / 9 },
    released: '2025-02',
  },
];
