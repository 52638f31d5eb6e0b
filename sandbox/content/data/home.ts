/*
 * Builds the home document, an ordered list of content blocks, from the catalogue's products. Most
 * showcases are filled on each call from a collection's products in stock, and start and end times
 * are counted from the current moment, so offers are running whenever the home is built. Small
 * helpers make the picture addresses and links, and a last step gives the blocks their ids. Other
 * content files use some of these helpers too.
 */
import { iconAddress } from '../../pictures/icons.ts';
import { pictureAddress } from '../../catalogue/data/catalogue.ts';
import { daysFromNow } from '../../catalogue/data/coupons.ts';
import { GAMER_PAGE } from '../../catalogue/data/menu.ts';
import { offerOf, type CatalogProduct } from '../../catalogue/data/product.ts';
import type { ContentBlock } from '../../../src/services/content/contentBlocks.ts';
import type { LinkValue } from '../../../src/services/content/contentRedirect.ts';
import { notebookFamilies } from './families.ts';

/** The back end sends null for some fields without a value. */
type WithNulls<Block> = {
  /**
   * Adds null to the type of each field except `type`, because a union with `never` stays as it
   * was. `type` has to stay exact, since it is what tells one kind of block from another.
   */
  [Field in keyof Block]: Block[Field] | (Field extends 'type' ? never : null);
};
/**
 * The mapping is applied to each member of a union on its own, so a check on `type` still narrows
 * a block to its own fields. Sample data written with this type can hold null, as the first
 * block's coupon does.
 */
export type SentBlock = WithNulls<ContentBlock>;

/**
 * The shape of the home that `createHome` returns. Its components use the type that allows nulls,
 * so code that reads a document must expect null in fields other than `type`.
 */
export interface ContentDocument {
  id: string;
  title: string;
  theme?: 'light' | 'dark';
  /**
   * The order matters beyond display: `numbered` derives each block's id from its place in this
   * list.
   */
  components: SentBlock[];
}

/**
 * Asks for no fixed width or height, unlike the blocks below that pass a size such as 500-500.
 * forms.ts calls this while it loads, so this file must not import forms.ts, or the constant could
 * be read before it is set.
 */
export const picture = (id: number, name: string) => pictureAddress(id, name, 'auto-auto');
/**
 * The value can be an object with an id or a plain string. Both are in use: the timer block links
 * to collection '2004' as a string, while `toCollection(2004)` wraps the same id in an object.
 * Code that follows links has to read both, as the link test does.
 */
export const link = (type: string, value: LinkValue = '') => ({ type, value });
/**
 * Collections are numbers in this file's calls but strings in links, so 2004 becomes { id: '2004'
 * }. The link test compares ids as strings and would report a number as broken.
 */
const toCollection = (id: number) => link('collection', { id: String(id) });
/**
 * The ids passed here are written by hand, not picked by stock. The link test fails if one of
 * these products is missing or sold out.
 */
const toProduct = (id: string) => link('product', { id });
/**
 * Describes the collection behind a showcase. Pass the same id that the block gives to `pick`, as
 * with 2001 and 2005 below, or the block would name one collection and show products from another.
 */
const showAll = (id: number) => ({ id: String(id), type: 'collection', typeImport: 'collection' });

/** Ids of a collection's products in stock, best rated first. */
export function pickedFrom(
  products: CatalogProduct[],
  collection: number,
  count: number,
): string[] {
  // `filter` returns a new array, so the sort doesn't reorder the caller's products. The rank is
  // the number of ratings times the rating: 10 ratings of 4.5 give 45 and come before 5 ratings of
  // 5, which give 25. The cut comes last so that it keeps the best, and a collection with too few
  // products in stock gives a shorter list.
  return products
    .filter((product) => product.productClusters[collection] && offerOf(product).IsAvailable)
    .sort((a, b) => b.TotalRatings * b.Rating - a.TotalRatings * a.Rating)
    .slice(0, count)
    .map(({ productId }) => productId);
}

/** The active home: every block type, using products in stock. */
export function createHome(products: CatalogProduct[]): ContentDocument {
  // Fixes the product list so that the blocks below name only a collection and a count. Two blocks
  // with the same collection and count, such as the two that use 2001 and 6, show the same
  // products.
  const pick = (collection: number, count: number) => pickedFrom(products, collection, count);
  // Times are offsets in days from now: -1 to 2 is an offer that began yesterday and ends in two
  // days. The first bar and the timer block announce the same week and both end at 4.5, so change
  // them together. Coupon codes must match names from `createCoupons`, or the cart answers that
  // the code is invalid. Removing the only block of a type fails the test that looks for every
  // type.
  const blocks: SentBlock[] = [
    {
      type: 'hello_bar',
      appearance: 'Urgente',
      textMessage: 'Semana Truvak',
      supportText: 'Preços especiais para quem tem conta',
      showTimer: true,
      endTimer: daysFromNow(4.5),
      showBgImage: true,
      bgImageUrl: picture(26, 'contagem'),
      showRedirectButton: true,
      redirectButtonText: 'Ver ofertas',
      redirect: toCollection(2004),
      coupon: null,
      audience: 'logged_in',
    },
    {
      type: 'hello_bar',
      appearance: 'norv_green',
      textMessage: '15% em mochilas',
      supportText: 'Use o cupom MOCHILA15',
      showIconEmoji: true,
      iconEmoji: { type: 'icon', value: 'card_giftcard' },
      showCouponButton: true,
      coupon: 'MOCHILA15',
      couponButtonText: 'Copiar',
      screens: ['home'],
      audience: 'all',
      startDate: daysFromNow(-3),
      endDate: daysFromNow(12),
    },
    {
      type: 'home_header',
      contents: [
        {
          image: picture(11, 'alisio'),
          redirect: toProduct('103000'),
          bannerType: 'double_buttons',
          buttons: [
            { text: 'Comprar', redirect: toProduct('103000') },
            { text: 'Conhecer', redirect: link('family_page', { id: 'familia-alisio' }) },
          ],
        },
        { image: picture(12, 'setup-gamer'), redirect: link('content_page', { id: GAMER_PAGE }) },
        { image: picture(13, 'volta-as-aulas'), redirect: toCollection(2006) },
        { image: picture(14, 'horizonte'), redirect: link('category', { id: '3' }) },
      ],
    },
    { type: 'explore_category' },
    {
      type: 'advantage_cards',
      items: [
        { icon: iconAddress('truck'), text: 'Frete grátis em itens acima de R$\u00a01.500' },
        { icon: iconAddress('pix'), text: 'Até 10% de desconto no Pix' },
        { icon: iconAddress('card'), text: 'Até 24x sem juros' },
        { icon: iconAddress('shield'), text: '7 dias para devolver' },
      ],
    },
    {
      type: 'timed_showcase',
      title: 'Oferta relâmpago',
      productsId: pick(2002, 8),
      hasTimer: true,
      hasSeeAll: true,
      startTime: daysFromNow(-1),
      endTime: daysFromNow(2),
      redirect: { id: '2002', type: 'collection' },
      info: { badge: { primary: 'OFF' } },
    },
    {
      type: 'promotional_banner',
      image: picture(23, 'cinema-em-casa'),
      size: 'medium',
      redirect: link('category', { id: '4' }),
    },
    {
      type: 'showcase',
      title: 'Mais vendidos',
      showcaseType: 'vertical',
      productsId: pick(2001, 6),
      import: showAll(2001),
      badgeInfo: { type: 'double', primary: 'Mais vendido', secondary: 'OFF' },
    },
    {
      type: 'coupons',
      title: 'Cupons da semana',
      subtitle: 'Toque para copiar e use no carrinho',
      items: [
        {
          icon: 'local_play_icon',
          mainText: '15% de desconto',
          secondaryText: 'Em todas as mochilas',
          code: 'MOCHILA15',
          validity: daysFromNow(20),
          redirect: toCollection(2014),
        },
        {
          icon: 'bolt_icon',
          mainText: '10% de desconto',
          secondaryText: 'Em todos os mouses',
          code: 'MOUSE10',
          validity: daysFromNow(20),
          redirect: toCollection(2011),
        },
      ],
    },
    {
      type: 'ai_showcase',
      title: 'Escolhidos para você',
      showcaseType: 'vertical',
      typeImport: 'based_on_your_choice',
      productsId: pick(2001, 6),
      itemsCount: 6,
    },
    {
      type: 'image_p',
      content: { image: picture(21, 'frete-gratis'), redirect: toCollection(290) },
    },
    { type: 'family_carousel', title: 'Encontre o seu notebook', items: notebookFamilies },
    {
      type: 'ai_showcase',
      title: 'Combina com você',
      showcaseType: 'horizontal',
      typeImport: 'cart_favorite',
      productsId: pick(2005, 6),
      itemsCount: 6,
    },
    { type: 'navigation_history', title: 'Vistos por você', itemsCount: 8 },
    {
      type: 'comparative_showcase',
      showcaseTitle: 'Estudar ou jogar?',
      contents: [
        {
          image: picture(31, 'zelo'),
          hat: 'Para estudar',
          title: 'Norv Zelo',
          subtitle: 'Leve e com bateria para o dia',
          redirect: toProduct('101000'),
        },
        {
          image: picture(32, 'raio'),
          hat: 'Para jogar',
          title: 'Truvak Raio',
          subtitle: 'Tela de 144 Hz',
          redirect: toProduct('104000'),
        },
      ],
    },
    {
      type: 'image_m',
      content: { image: picture(22, 'escritorio'), redirect: toCollection(2005) },
    },
    {
      type: 'showcase',
      title: 'Escritório em casa',
      showcaseType: 'horizontal',
      productsId: pick(2005, 4),
      import: showAll(2005),
    },
    {
      type: 'timer',
      image: picture(26, 'contagem'),
      title: 'Semana Truvak',
      subtitle: 'Preços especiais por poucos dias',
      startTime: daysFromNow(-2),
      endTime: daysFromNow(4.5),
      redirect: link('collection', '2004'),
    },
    {
      type: 'exclusive_coupons',
      title: 'Só no aplicativo',
      startDate: daysFromNow(-5),
      endDate: daysFromNow(25),
      items: [
        {
          image: picture(61, 'mouses'),
          text: 'Cupom MOUSE10',
          redirect: toCollection(2011),
        },
        {
          image: picture(62, 'monitores'),
          text: 'Cupom TELA8',
          redirect: toCollection(2012),
        },
        {
          image: picture(63, 'headsets'),
          text: 'Cupom SOM12',
          redirect: toCollection(2013),
        },
        {
          image: picture(64, 'mochilas'),
          text: 'Cupom MOCHILA15',
          redirect: toCollection(2014),
        },
        {
          image: picture(65, 'cadeiras'),
          text: 'Cupom SENTA10',
          redirect: toCollection(2015),
        },
      ],
    },
    { type: 'family_trail' },
    { type: 'video_carousel', title: 'Veja de perto' },
    {
      type: 'header',
      image: picture(41, 'feito-para-durar'),
      hat: 'Norv',
      title: 'Feito para durar',
      subtitle: 'Peças que se trocam',
    },
    {
      type: 'content',
      contents: [
        {
          image: pictureAddress('1060002', 'oficio', '500-500'),
          hat: 'Conserto',
          title: 'Bateria que se troca em casa',
          description: 'Quatro parafusos, nenhum segredo.',
          image_direction: 'left',
        },
        {
          image: pictureAddress('1080001', 'alisio', '500-500'),
          hat: 'Material',
          title: 'Alumínio reciclado',
          description: 'Do corpo à tampa, sem pintura.',
          image_direction: 'right',
        },
      ],
    },
    {
      type: 'split_category',
      image: picture(42, 'faixa'),
      title: 'Acessórios',
      subtitle: 'O que falta na sua mesa',
      textColor: '#3d5a1e',
    },
    {
      type: 'products_trail',
      products: [
        trail('6030000', 'Teclados', 'Silenciosos e sem fio', '6'),
        trail('7020000', 'Mouses', 'Para as duas mãos', '7'),
        trail('8020000', 'Headsets', 'Fale o dia todo', '8'),
        trail('10010000', 'Luminárias', 'Luz onde você lê', '10'),
        trail('11010000', 'Mousepads', 'Do pequeno ao enorme', '11'),
      ],
    },
    {
      type: 'double_text_box',
      boxes: [
        {
          image: pictureAddress('2010000', 'montagem', '500-500'),
          title: 'Montado e testado',
          description: 'Cada desktop roda 12 horas antes de sair.',
        },
        {
          image: pictureAddress('1070000', 'troca', '500-500'),
          title: 'Usado vale desconto',
          description: 'Entregue o antigo e pague menos no novo.',
        },
      ],
    },
    {
      type: 'text_box_centralized',
      image: picture(44, 'empresa'),
      title: 'Uma loja que conversa',
      text: 'Tire dúvidas pelo chat com quem conhece os produtos por dentro.',
    },
    {
      type: 'text_box_description',
      image: picture(43, 'linha'),
      text: 'Preços e condições valem para compras pelo aplicativo, enquanto houver estoque.',
    },
    {
      type: 'long_video',
      url: '{origin}/videos/v/103000',
      title: 'Conheça o Alísio por todos os lados',
    },
    {
      type: 'showcase_countdown',
      title: 'Acabou de chegar',
      productsId: pick(2003, 8),
      hasTimer: false,
      hasSeeAll: true,
      redirect: { id: '2003', type: 'collection' },
    },
    { type: 'informative_banner', title: 'Entrega rastreada', image: picture(25, 'entrega') },
    {
      type: 'image_m',
      content: { image: picture(71, 'clube-beta'), redirect: link('form', { id: 'clube-beta' }) },
    },
    { type: 'social_proof', title: 'Quem comprou conta', itemsCount: 6 },
    {
      type: 'image_m',
      content: { image: picture(72, 'norv'), redirect: link('brand_content', 'norv') },
    },
  ];
  // The ids depend on position: the first block is home-1 and the second home-2. They stay the
  // same from call to call because the list has a fixed order, but a block inserted in the middle
  // shifts the ids of all later ones.
  return {
    id: 'home-norv',
    title: 'Vitrine da semana',
    theme: 'light',
    components: numbered('home', blocks),
  };
}

/**
 * Makes one entry of the products trail, with a square picture of 500 and a link to a category of
 * the menu. It can stand below `createHome` because it is read only when that function is called,
 * after this file has loaded. Calling `createHome` while the file loads would fail.
 */
const trail = (imageId: string, title: string, subtitle: string, category: string) => ({
  image: pictureAddress(imageId, 'acessorio', '500-500'),
  title,
  subtitle,
  redirect: link('category', { id: category }),
});

/** Gives each block a stable id. */
export const numbered = (page: string, blocks: SentBlock[]): SentBlock[] =>
  blocks.map((block, at) => ({ componentId: `${page}-${at + 1}`, ...block }));
