import type { CatalogProduct } from '../../catalogue/data/product.ts';
import { ratingsOf } from '../../catalogue/data/ratings.ts';
import { chance } from '../../catalogue/data/variant.ts';

/** A review as the review service returns it. */
export interface FullReview {
  ReviewId: number;
  User: { Name: string };
  Date: string | null;
  Rating: number;
  ReviewTitle: string | null;
  Review: string;
  /** Protocol-relative addresses without the file extension. */
  CustomerPhotos: string[] | null;
  CustomFields: { Name: string; Values: string[] }[];
  Likes: number;
}

export const RECOMMENDATION = 'Você recomendaria esse produto a um amigo?';

/** The path contains "https" because the app upgrades every other image URL to https. */
export const PHOTOS_PATH = '/fotos/from=https';

export const photoLink = (name: string) => `//{host}${PHOTOS_PATH}/${name}`;

export const recommendationOf = ({ CustomFields }: FullReview) =>
  CustomFields.find(({ Name }) => Name === RECOMMENDATION)?.Values[0];

const AUTHORS =
  'Ana Beatriz,Bruno,Camila,Diego,Elaine,Felipe,Gabriela,Heitor,Isabela,João Pedro,Karina,Leandro,Mariana,Nicolas,Olívia,Paulo,Rafaela,Samuel,Tatiane,Vinícius,Yasmin,Marcos,Luciana,Renato,Priscila,Eduardo,Simone,André'.split(
    ',',
  );

/** Praise and complaints by top category id. */
const SAID: Record<number, [liked: string[], disliked: string[]]> = {
  1: [
    [
      'Liga em segundos e não trava com muitas abas abertas.',
      'A bateria aguenta o dia de aula sem tomada.',
      'Teclado confortável para digitar por horas.',
      'A tela não reflete a luz da janela.',
      'Leve de carregar na mochila.',
      'Quase não escuto a ventoinha.',
    ],
    ['Esquenta um pouco no colo.', 'O carregador podia ter o fio mais longo.', 'O som é baixo.'],
  ],
  2: [
    [
      'Veio montado, com os cabos bem arrumados.',
      'Roda tudo o que eu jogo sem engasgar.',
      'Silencioso mesmo depois de horas ligado.',
      'Foi só ligar e usar.',
    ],
    ['Faltou um cabo de vídeo na caixa.', 'É maior do que eu imaginava.'],
  ],
  3: [
    [
      'As cores vieram boas de fábrica.',
      'A base sobe até a altura dos olhos.',
      'Texto muito nítido, trabalho o dia todo sem cansar.',
      'Bordas finas, ficou lindo com dois lado a lado.',
    ],
    ['O botão do menu fica escondido.', 'O cabo que vem é curto.'],
  ],
  4: [
    [
      'Foca sozinho e endireita a imagem.',
      'Dá para ver bem com a luz acesa.',
      'Virou o cinema da família.',
    ],
    ['A ventoinha aparece nas cenas quietas.', 'O som embutido é simples.'],
  ],
  5: [
    [
      'Acabou a dor nas costas.',
      'Montei sozinha em quinze minutos.',
      'A espuma é firme e não afundou.',
      'Rodas macias, não riscam o piso.',
    ],
    ['Os braços balançam um pouco.', 'Chegou com a caixa amassada, mas inteira.'],
  ],
  9: [
    [
      'Cabe notebook, marmita e casaco.',
      'Peguei chuva e nada molhou.',
      'As alças não machucam o ombro.',
    ],
    ['O bolso da frente é raso.', 'O zíper ficou duro nos primeiros dias.'],
  ],
  10: [
    [
      'Ilumina a mesa toda sem bater nos olhos.',
      'Os tons de luz fazem diferença à noite.',
      'Acabamento muito bonito.',
    ],
    ['O toque é sensível demais.', 'Podia vir com adaptador de tomada.'],
  ],
};

const ACCESSORY: [string[], string[]] = [
  [
    'Confortável depois de horas de uso.',
    'Conectou na hora, sem instalar nada.',
    'Parece mais caro do que é.',
    'Encaixa bem na mão e na mesa.',
    'Uso todo dia e continua como novo.',
  ],
  ['Esperava um material mais firme.', 'O manual só tem desenhos.'],
];

const VERDICTS: Record<number, string[]> = {
  5: [
    'Recomendo muito.',
    'Compraria de novo.',
    'Melhor do que eu esperava.',
    'Chegou antes do prazo.',
  ],
  4: ['No geral, vale o preço.', 'Estou satisfeito.', 'Gostei bastante.'],
  3: ['Cumpre o que promete, sem mais.', 'Pelo preço, dá para o gasto.'],
  2: ['Esperava mais.', 'Não repetiria a compra.'],
  1: ['Pedi a troca, e o atendimento resolveu.', 'Não me adaptei e devolvi.'],
};

const TITLES: Record<number, string[]> = {
  5: ['Excelente', 'Adorei', '', 'Superou'],
  4: ['Muito bom', '', 'Bom produto'],
  3: ['Razoável', ''],
  2: ['Deixou a desejar', ''],
  1: ['Não gostei', ''],
};

const HOUR = 60 * 60 * 1000;

/** The reviews that match a product's rating counts, newest first. Deterministic for an id. */
export function createReviews({ productId, categoriesIds, items }: CatalogProduct): FullReview[] {
  const images = items[0]?.images ?? [];
  const [liked, disliked] = SAID[Number(categoriesIds[0]!.split('/')[1])] ?? ACCESSORY;
  const stars = ratingsOf(productId).flatMap((total, at) => Array<number>(total).fill(at + 1));
  const now = Date.now();
  return stars
    .map((rating, at) => ({ rating, at, order: chance(`order ${productId} ${at}`) }))
    .sort((a, b) => a.order - b.order)
    .map(({ rating, at }, place) => {
      const from = <T>(list: T[], what: string) =>
        list[Math.floor(chance(`${what} ${productId} ${at}`) * list.length)]!;
      const about = from(rating >= 4 ? liked : disliked, 'about');
      // Three- and four-star reviews add a complaint; five-star ones often add more praise.
      const also = from(rating === 4 ? disliked : liked, 'also');
      const said = [
        about,
        rating >= 3 && also !== about && also,
        from(VERDICTS[rating]!, 'verdict'),
      ];
      const photos = images
        .slice(place % 2, (place % 2) + (place % 3) + 1)
        .map(({ imageId }) => photoLink(`produto-${imageId}-${place}`));
      return {
        ReviewId: Number(productId) * 1000 + at,
        User: { Name: from(AUTHORS, 'author') },
        Date: place % 23 === 22 ? null : new Date(now - (place * 61 + 5) * HOUR).toISOString(),
        Rating: rating,
        ReviewTitle: from(TITLES[rating]!, 'title') || null,
        Review: said.filter(Boolean).join(' '),
        CustomerPhotos: [1, 3].includes(place % 13) ? photos : place % 2 ? [] : null,
        CustomFields: [{ Name: RECOMMENDATION, Values: [rating >= 4 ? 'Sim' : 'Não'] }],
        Likes: Math.floor(chance(`likes ${productId} ${at}`) ** 3 * 14),
      };
    });
}
