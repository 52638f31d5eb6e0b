/** A campaign picture: products on a coloured background, with optional text. */
export interface Campaign {
  /**
   * Width and height are required, yet no entry below writes them as fields: the helpers made with
   * sized fill them in.
   */
  width: number;
  height: number;
  /**
   * The one field besides the size that must be given. Entries 26 and 43 set nothing else, so a
   * reader of this data must cope with a campaign that has no products and no wording.
   */
  colour: string;
  /** Picture ids of products, the largest first. */
  products?: string[];
  /**
   * In the data below a hat comes only where title and text are both set. The type doesn't enforce
   * this, so an entry that breaks the pattern still compiles.
   */
  hat?: string;
  /** Line breaks are explicit. */
  title?: string;
  /**
   * Set only beside a title in the data below. The reverse doesn't hold: entries 30 and 51 to 58
   * have a title alone.
   */
  text?: string;
  /** Dark text on a light background. */
  light?: boolean;
  /** The area left free for text that the app draws over the picture. */
  room?: 'left' | 'below';
}

/**
 * Takes the size first and the rest second, so that a size can be named once and reused. Omit
 * makes the compiler reject a literal that repeats width or height, which matters because the
 * spread comes last and would override the fixed size. For example, sized(1080, 270)({ colour:
 * '#a8452f' }) returns width 1080, height 270 and that colour.
 */
const sized =
  (width: number, height: number) => (campaign: Omit<Campaign, 'width' | 'height'>) => ({
    width,
    height,
    ...campaign,
  });
/**
 * Shared by entries 11 to 14, so a change here resizes all four.
 */
const hero = sized(1080, 1144);
/**
 * Both entries that use it, 31 and 32, keep room 'below' and carry no wording of their own.
 */
const tall = sized(540, 1008);
/**
 * Entries 51 to 58 use it, each with one product and a title.
 */
const square = sized(750, 750);
/**
 * Half the height of band; only entry 21 uses it.
 */
const strip = sized(1080, 232);
const band = sized(1080, 464);
/**
 * Has the height of band at a smaller width. Its entries, 61 to 65, are written last, but
 * JavaScript enumerates integer-like keys in ascending order, so a loop over campaigns meets them
 * before 71.
 */
const coupon = sized(684, 464);

/** By picture id. */
export const campaigns: Record<string, Campaign> = {
  11: hero({
    colour: '#3f6ea8',
    products: ['1030000'],
    hat: 'Novo Norv Alísio',
    title: 'Leve como\no vento',
    text: 'Tela OLED e bateria para o dia todo',
  }),
  12: hero({
    colour: '#8c2f4a',
    products: ['2010000', '8010000'],
    hat: 'Setup gamer',
    title: 'Jogue no\nmáximo',
    text: 'Até 24x sem juros na linha Truvak',
  }),
  13: hero({
    colour: '#8ec46a',
    products: ['1020020', '9010000'],
    light: true,
    hat: 'Volta às aulas',
    title: 'Tudo pronto\npara aprender',
    text: 'Notebooks a partir de R$ 1.299',
  }),
  14: hero({
    colour: '#c9743f',
    products: ['3030010'],
    hat: 'Vislumo Horizonte',
    title: 'Mais tela,\nmenos aba',
    text: 'Ultrawide de 29 e 34 polegadas',
  }),
  21: strip({
    colour: '#5a9a2c',
    products: ['7020000'],
    title: 'Frete grátis',
    text: 'em itens acima de R$ 1.500',
  }),
  22: band({
    colour: '#2f5d73',
    products: ['5020010'],
    hat: 'Escritório em casa',
    title: 'Sente-se bem',
    text: 'Encosto que respira',
  }),
  23: sized(
    1080,
    815,
  )({
    colour: '#4d4796',
    products: ['4020000'],
    hat: 'Cinema em casa',
    title: 'A sala ficou\nmaior',
    text: 'Projetores Vislumo',
  }),
  24: sized(
    1080,
    537,
  )({
    colour: '#dfc08d',
    products: ['6020000'],
    light: true,
    hat: 'Chegou',
    title: 'Teclas que\ndão gosto',
    text: 'Mecânicos compactos',
  }),
  25: sized(
    1200,
    400,
  )({
    colour: '#7bba24',
    products: ['9020000'],
    light: true,
    title: 'Entrega rastreada',
    text: 'Acompanhe o pedido pelo aplicativo',
  }),
  26: sized(1080, 537)({ colour: '#3b2a5c' }),
  27: sized(1080, 270)({ colour: '#a8452f', products: ['3010000'] }),
  28: sized(1080, 270)({ colour: '#4d4796', products: ['1040000'] }),
  29: sized(1080, 270)({ colour: '#2f5d73', products: ['8010000'] }),
  30: sized(1080, 192)({ colour: '#8c2f4a', title: 'Semana Truvak: até 24x' }),
  31: tall({ room: 'below', colour: '#31465c', products: ['1010000'] }),
  32: tall({ room: 'below', colour: '#4b2734', products: ['1040000'] }),
  41: sized(1080, 740)({ room: 'below', colour: '#33624f', products: ['1080010'] }),
  42: sized(1080, 333)({ colour: '#dfe9d5', light: true, room: 'left', products: ['7020000'] }),
  43: sized(1080, 108)({ colour: '#7bba24' }),
  44: sized(1080, 560)({ colour: '#d7e6c6', light: true, products: ['1070000', '7020000'] }),
  45: sized(1080, 740)({ room: 'below', colour: '#7a2c48', products: ['1050000'] }),
  46: sized(1080, 740)({ room: 'below', colour: '#2d6a94', products: ['1030020'] }),
  47: sized(1080, 740)({ room: 'below', colour: '#5f9a3a', products: ['9010000', '1020000'] }),
  48: sized(1080, 706)({ colour: '#33624f', products: ['1010000'] }),
  49: sized(1080, 706)({ colour: '#7a2c48', products: ['1050000'] }),
  50: sized(1080, 706)({ colour: '#2d6a94', products: ['1030020'] }),
  51: square({ colour: '#7f95ab', light: true, products: ['1010000'], title: 'Zelo' }),
  52: square({ colour: '#5b7fd0', light: true, products: ['1030000'], title: 'Alísio' }),
  53: square({ colour: '#46505c', products: ['1060002'], title: 'Ofício' }),
  54: square({ colour: '#c9a56f', light: true, products: ['1070000'], title: 'Dobra' }),
  55: square({ colour: '#742b37', products: ['1040003'], title: 'Truvak' }),
  56: square({ colour: '#2f5a36', products: ['1050000'], title: 'Trovão' }),
  57: square({ colour: '#a65b2a', products: ['1100000'], title: 'Faísca' }),
  58: square({ colour: '#e2b04a', light: true, products: ['1090003'], title: 'Brota' }),
  71: band({
    colour: '#4d4796',
    products: ['8010000'],
    hat: 'Clube Beta',
    title: 'Teste antes',
    text: 'Inscreva-se no programa',
  }),
  72: band({
    colour: '#33624f',
    products: ['1070000'],
    hat: 'Nossa história',
    title: 'A Norv',
    text: 'Conheça quem faz',
  }),
  73: sized(
    1080,
    543,
  )({
    colour: '#742b37',
    products: ['3010000'],
    hat: 'Truvak',
    title: 'Monitor Vigia',
    text: 'Veja todos os detalhes',
  }),
  74: sized(
    972,
    1632,
  )({
    colour: '#8c2f4a',
    products: ['1040000'],
    hat: 'Quer jogar?',
    title: 'Pule para\nas dicas',
    text: 'Toque para ver',
  }),
  61: coupon({ colour: '#5a9a2c', products: ['7010000'], title: '10% off', text: 'em mouses' }),
  62: coupon({ colour: '#3f6ea8', products: ['3020000'], title: '8% off', text: 'em monitores' }),
  63: coupon({ colour: '#8c2f4a', products: ['8010000'], title: '12% off', text: 'em headsets' }),
  64: coupon({ colour: '#c9743f', products: ['9010000'], title: '15% off', text: 'em mochilas' }),
  65: coupon({ colour: '#4d4796', products: ['5010000'], title: '10% off', text: 'em cadeiras' }),
};
