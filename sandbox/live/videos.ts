/*
 * Joins a fixed list of videos with their products, reading the catalogue anew at each call. A
 * video whose product the catalogue does not return is left out.
 */
import { offerOf } from '../catalogue/data/product.ts';
import type { CatalogueState } from '../catalogue/state.ts';

const VIDEOS = [
  { slug: 'alisio-na-mochila', title: 'Alísio na mochila', productId: '103000', colour: '#2d5a86' },
  { slug: 'raio-em-acao', title: 'Raio em ação', productId: '104000', colour: '#742b37' },
  { slug: 'vigia-de-perto', title: 'Vigia de perto', productId: '301000', colour: '#4d4796' },
  { slug: 'zelo-na-aula', title: 'Zelo na aula', productId: '101000', colour: '#33624f' },
];

/**
 * Derived from the function, so a field added there reaches the player and the widget without a
 * second declaration.
 */
export type LiveVideo = ReturnType<typeof activeVideos>[number];

/** The store's videos, each with the product that it sells. */
export const activeVideos = ({ catalogue }: CatalogueState) =>
  VIDEOS.flatMap(({ productId, ...video }) =>
    catalogue.byIds([productId]).map((product) => ({
      ...video,
      product: {
        productId,
        sku: product.items[0]!.itemId,
        name: product.productName,
        price: offerOf(product).Price,
      },
    })),
  );
