/*
 * Serves a product's reviews together with a summary that is computed from their text and ratings
 * on each request. Themes are found by matching words, and the summary text is assembled from
 * shares, theme names and the openings that recur most. The review texts, photos and metadata go
 * out as parallel lists, in which the same position means the same review.
 */
import { Hono } from 'hono';
import type { CatalogueState } from '../catalogue/state.ts';
import { type FullReview, recommendationOf } from '../reviews/data/reviews.ts';
import type { ReviewsState } from '../reviews/state.ts';

/** Each theme with the words by which a review is assigned to it. */
const THEMES: Record<string, RegExp> = {
  Desempenho: /trava|roda tudo|segundos|desempenho|rápid/i,
  Bateria: /bateria|carregador/i,
  Conforto: /confort|costas|espuma|ombro|encaixa|altura dos olhos/i,
  Imagem: /tela|cores|nítido|imagem|cinema|luz acesa/i,
  Ruído: /ventoinha|silencios|barulho/i,
  Som: /\bsom\b/i,
  Portabilidade: /\bleve\b|cabe /i,
  Temperatura: /esquenta/i,
  Instalação: /montad|montei|ligar e usar|instalar|manual|cabo/i,
  Acabamento: /acabamento|material|bordas|como novo|zíper|chuva|balançam/i,
  Iluminação: /ilumina|tons de luz/i,
  Entrega: /chegou|entrega/i,
  'Custo-benefício': /preço|caro/i,
};
const MAX_THEMES = 6;

/** The AI service's review data, derived from the reviews that the review service holds. */
export const reviewSummary = (state: CatalogueState & ReviewsState): Hono =>
  new Hono().get('/api/v2/ai/llm_pipeline_vozcliente', (c) => {
    const [product] = state.catalogue.byIds([c.req.query('product_id') ?? '']);
    // The summary is null for a product without reviews, while an unknown product gets a 404.
    if (!product) return c.json({ detail: 'Product not found' }, 404);
    const reviews = state.reviews.of(product);
    return c.json({
      data: {
        reviews_list: reviews.map(({ Review }) => Review),
        reviews_media: reviews.map(({ CustomerPhotos }) => ({
          photos: CustomerPhotos?.map((link) => `http:${link}.jpg`) ?? null,
          videos: [],
        })),
        reviews_meta: reviews.map((review) => ({
          review_id: review.ReviewId,
          rating: review.Rating,
          date: review.Date,
          reviewer_name: review.User.Name,
          title: review.ReviewTitle,
          recommends: recommendationOf(review) ?? null,
          verified_purchase: true,
          likes: review.Likes,
          dislikes: 0,
        })),
        ai_evaluation_summary: reviews.length ? summarize(reviews) : null,
      },
    });
  });

/**
 * Needs at least one review, since the share of happy customers divides by their number.
 */
function summarize(reviews: FullReview[]) {
  // Each tag holds positions in `reviews`, which are also positions in the `reviews_list` of the
  // response, so the two must keep the same order. One review may fall under several themes.
  // Themes with equal counts stay in the order of `THEMES`.
  const tags = Object.entries(THEMES)
    .map(([nome, words]) => ({
      nome,
      reviews: reviews.flatMap(({ Review }, at) => (words.test(Review) ? [at] : [])),
    }))
    .filter((tag) => tag.reviews.length)
    .sort((a, b) => b.reviews.length - a.reviews.length)
    .slice(0, MAX_THEMES);
  const liked = reviews.filter(({ Rating }) => Rating >= 4);
  const critical = reviews.filter(({ Rating }) => Rating < 4);
  const themes = tags.slice(0, 3).map(({ nome }) => nome.toLowerCase());
  // An empty group leaves a 0 here instead of a sentence, and the filter below drops it. Three
  // liked reviews out of four give 75%.
  const sentences = [
    `${Math.round((liked.length / reviews.length) * 100)}% dos clientes deram quatro ou cinco estrelas.`,
    themes.length && `Os comentários falam de ${new Intl.ListFormat('pt-BR').format(themes)}.`,
    liked.length && `O elogio mais comum: “${commonestOpening(liked)}”.`,
    critical.length && `A principal ressalva: “${commonestOpening(critical)}”.`,
  ];
  return { resumo: sentences.filter(Boolean).join(' '), tags };
}

/** The first sentence that most of these reviews share. */
function commonestOpening(reviews: FullReview[]): string {
  // "Muito bom! Chegou cedo." is grouped under "Muito bom".
  const groups = Map.groupBy(reviews, ({ Review }) => Review.split(/[.!?]/)[0]!.trim());
  // On a tie the opening seen first wins. The list must not be empty, which the callers check.
  return [...groups].sort(([, a], [, b]) => b.length - a.length)[0]![0];
}
