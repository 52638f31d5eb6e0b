/*
 * Builds the content documents that the content routes serve, grouped by page kind. createPages
 * takes the product list, and its helpers turn arguments into blocks that numbered receives
 * together with a prefix for the page. Product choices go through pickedFrom, so callers name a
 * collection and a count instead of listing product ids. Legal texts come in from policies and
 * become ordinary content pages with one block each. Nothing is cached here: each call assembles
 * the whole record again, and the routes then look up one document by its id.
 */
import { pictureAddress } from '../../catalogue/data/catalogue.ts';
import { daysFromNow } from '../../catalogue/data/coupons.ts';
import { GAMER_PAGE } from '../../catalogue/data/menu.ts';
import type { CatalogProduct } from '../../catalogue/data/product.ts';
import {
  link,
  numbered,
  pickedFrom,
  picture,
  type ContentDocument,
  type SentBlock,
} from './home.ts';
import { policies } from './policies.ts';

/** "content_page", "family_page" and "product_page" each have their own path. */
export type PageKind = 'page-contents' | 'family-pages' | 'product-pages';

/**
 * The collection number is used twice: pickedFrom gets it as a number to choose the products, and
 * import carries it as a string so that the block also names its source. For example,
 * showcase(products, 2006, 'Bons para começar', 4) asks for 4 products and sets import to id
 * '2006' with type 'collection'. Without a fourth argument it asks for 12. Keep both uses on the
 * same parameter, or the block would show products from one collection and name another.
 */
const showcase = (
  products: CatalogProduct[],
  collection: number,
  title: string,
  count = 12,
): SentBlock => ({
  type: 'showcase',
  title,
  showcaseType: 'vertical',
  productsId: pickedFrom(products, collection, count),
  import: { id: String(collection), type: 'collection' },
});

/**
 * Only the picture's number varies between pages; its name is fixed to 'pagina', so header(47, …)
 * asks for picture(47, 'pagina'). The number comes first and three strings follow, so swapping
 * hat, title and subtitle would still pass the type check.
 */
const header = (id: number, hat: string, title: string, subtitle: string): SentBlock => ({
  type: 'header',
  image: picture(id, 'pagina'),
  hat,
  title,
  subtitle,
});

/** The pages that banners, menu and policies open. A title containing "LP" makes a landing page. */
export function createPages(products: CatalogProduct[]): Record<PageKind, ContentDocument[]> {
  // Ids tie these documents to other data, so change both ends together: the small banner on the
  // Alísio page links to 'produto-vigia', the id of the product page below, and the setup page
  // takes its id from GAMER_PAGE in the menu data. Policy pages use pageId both as id and as the
  // prefix for numbered, and the policy route hands out that same value. The timed showcase
  // computes its start and end with daysFromNow(-1) and daysFromNow(1) on each call, so the window
  // moves along with the calls instead of being fixed at load.
  return {
    'page-contents': [
      {
        id: 'volta-as-aulas',
        title: 'LP - Volta às aulas',
        components: numbered('volta', [
          header(47, 'Volta às aulas', 'Bora!', 'Do caderno ao notebook'),
          showcase(products, 2006, 'Para estudar'),
        ]),
      },
      {
        id: GAMER_PAGE,
        title: 'LP - Setup gamer',
        components: numbered('gamer', [
          header(45, 'Truvak', 'Jogue alto', 'Do mouse à cadeira'),
          {
            type: 'timed_showcase',
            title: 'Só hoje',
            productsId: pickedFrom(products, 2004, 6),
            startTime: daysFromNow(-1),
            endTime: daysFromNow(1),
            redirect: { id: '2004', type: 'collection' },
          },
          showcase(products, 2004, 'Monte o seu'),
          {
            type: 'html_text',
            title: 'Por onde começar',
            html: '<p>Comece pela <strong>tela</strong>: de nada adianta uma placa de vídeo forte em um monitor de 60 Hz. Depois venha o mouse, e por último as luzes.</p>',
          },
        ]),
      },
      {
        id: 'pcs-com-copilot',
        title: 'LP - PCs com Copilot+',
        components: numbered('copilot', [
          header(46, 'Novidade', 'IA no PC', 'Processador neural de 45 TOPS'),
          showcase(products, 412, 'Com processador neural'),
        ]),
      },
      guide(products),
      ...policies.map(({ pageId, title, html }) => ({
        id: pageId,
        title,
        components: numbered(pageId, [{ type: 'html_text', title, html }]),
      })),
    ],
    'family-pages': [
      {
        id: 'familia-alisio',
        title: 'Família Alísio',
        components: numbered('alisio', [
          {
            type: 'hello_bar',
            bgImageUrl: picture(30, 'semana-truvak'),
            redirect: link('collection', { id: '2004' }),
          },
          header(46, 'Norv Alísio', 'Leve', 'Bateria de 18 horas'),
          {
            type: 'long_video',
            url: '{origin}/videos/v/103000',
            title: 'Alísio por todos os lados',
          },
          {
            type: 'content',
            contents: [
              {
                image: pictureAddress('1030001', 'alisio', '500-500'),
                hat: 'Tela',
                title: 'OLED de 120 Hz',
                description: 'Preto de verdade e rolagem macia.',
                image_direction: 'left',
              },
              {
                image: pictureAddress('1030003', 'alisio', '500-500'),
                hat: 'Teclado',
                title: 'Feito para escrever',
                description: 'Teclas largas, curso longo e luz que se ajusta.',
                image_direction: 'right',
              },
            ],
          },
          {
            type: 'promotional_banner',
            image: picture(23, 'cinema-em-casa'),
            size: 'medium',
            redirect: link('category', { id: '4' }),
          },
          {
            type: 'promotional_banner',
            image: picture(73, 'vigia'),
            size: 'small',
            redirect: link('product_page', { id: 'produto-vigia' }),
          },
        ]),
      },
    ],
    'product-pages': [
      {
        id: 'produto-vigia',
        title: 'Monitor Vigia',
        components: numbered('vigia', [
          header(45, 'Truvak', 'Vigia', 'Até 240 Hz'),
          {
            type: 'text_box_centralized',
            image: pictureAddress('3010000', 'vigia', '800-800'),
            title: 'Veja antes',
            text: 'Resposta de 1 ms e sincronia adaptativa: a imagem chega inteira.',
          },
          {
            type: 'promotional_banner',
            image: picture(24, 'teclados'),
            size: 'small',
            redirect: link('product', { id: '602000' }),
          },
        ]),
      },
    ],
  };
}

/** An article with in-page links: a "banner" scrolls to the block that its link names. */
function guide(products: CatalogProduct[]): ContentDocument {
  // The banner and its target are joined only by equal strings: link('anchor', 'jogar') names the
  // content_box whose anchorId is 'jogar', which here means passing over the 'estudar' box.
  // Renaming one without the other leaves the link with no matching block, and the type checker
  // would not notice. The closing showcase asks for 4 products instead of the default 12.
  return {
    id: 'guia-do-notebook',
    title: 'Guia do notebook',
    components: numbered('guia', [
      {
        type: 'hello_bar',
        appearance: 'info',
        textMessage: 'Dúvidas? Fale com a gente pelo chat',
        screens: ['family'],
      },
      header(41, 'Guia', 'Qual é o seu?', 'Três perguntas'),
      { type: 'banner', image: picture(74, 'jogar'), redirect: link('anchor', 'jogar') },
      {
        type: 'content_box',
        anchorId: 'estudar',
        title: 'Para estudar e escrever',
        description:
          '<p>Procure <strong>8 GB de memória ou mais</strong>, um SSD de 256 GB e menos de 1,7 kg. Tela antirreflexo faz diferença na sala de aula.</p>',
        image: pictureAddress('1020000', 'zelo', '800-800'),
      },
      {
        type: 'content_box',
        anchorId: 'jogar',
        title: 'Para jogar',
        description:
          '<p>A <strong>placa de vídeo</strong> vem primeiro; depois, 16 GB de memória e uma tela de 144 Hz. Olhe também a refrigeração.</p>',
        image: pictureAddress('1040000', 'raio', '800-800'),
      },
      {
        type: 'content_cards',
        items: [
          {
            imageUrl: picture(44, 'memoria'),
            tag: 'Dica',
            title: 'Memória ou processador?',
            description: 'Para muitas abas abertas, memória. Para vídeos e planilhas, processador.',
          },
          {
            imageUrl: picture(50, 'bateria'),
            tag: 'Cuidado',
            title: 'A bateria agradece',
            description: 'Deixe a carga entre 20% e 80% quando usar na tomada o dia todo.',
          },
        ],
      },
      showcase(products, 2006, 'Bons para começar', 4),
    ]),
  };
}
