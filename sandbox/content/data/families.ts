/*
 * Builds the tree of notebook families for the content blocks. A helper fills the fields that the
 * nodes share, and each family either redirects to a product or page or has children that do. The
 * list is exported bare, as the home's carousel uses it, and also wrapped in a single root.
 */
import { pictureAddress } from '../../catalogue/data/catalogue.ts';

/** A node of the tree of notebook families. */
export interface FamilyNode {
  id: string;
  name: string;
  description: string;
  image: string;
  header_image?: string;
  redirect?: { type: string; value: string };
  children?: FamilyNode[];
}

/**
 * The picture's address is made from its number and the node's id, at 750 by 750. `rest` is spread
 * last, so it can add optional fields or replace the ones set here.
 */
const node = (
  id: string,
  name: string,
  picture: number,
  description: string,
  rest: Partial<FamilyNode> = {},
): FamilyNode => ({
  id,
  name,
  description,
  image: pictureAddress(picture, id, '750-750'),
  ...rest,
});

/**
 * The id is a plain string here, while the links in home.ts mostly wrap it in an object. home.ts
 * imports this file, and the tree is built on loading, so taking the helpers from there would read
 * them before they are set.
 */
const product = (id: string) => ({ type: 'product', value: id });
const familyPage = (id: string) => ({ type: 'family_page', value: id });

/**
 * The home's carousel contains this list, so the link test in contents.test.ts follows these
 * redirects: the products must be in stock and the family page must exist.
 */
export const notebookFamilies: FamilyNode[] = [
  node('zelo', 'Zelo', 51, 'Para todo dia', {
    header_image: pictureAddress(48, 'zelo', '1080-auto'),
    children: [
      node('zelo-14', 'Zelo 14"', 51, 'Leve para a mochila', { redirect: product('102000') }),
      node('zelo-15', 'Zelo 15,6"', 51, 'Com teclado numérico', { redirect: product('101000') }),
      node('brota', 'Brota 11,6"', 58, 'O primeiro notebook', { redirect: product('109000') }),
    ],
  }),
  node('alisio', 'Alísio', 52, 'Leve como o vento', { redirect: familyPage('familia-alisio') }),
  node('oficio', 'Ofício', 53, 'Para o expediente inteiro', { redirect: product('106000') }),
  node('dobra', 'Dobra', 54, 'Notebook e tablet', { redirect: product('107000') }),
  node('truvak', 'Truvak', 55, 'Para jogar', {
    header_image: pictureAddress(49, 'truvak', '1080-auto'),
    children: [
      node('raio', 'Raio 15,6"', 55, 'Jogos em Full HD', { redirect: product('104000') }),
      node('trovao', 'Trovão 16"', 56, 'O mais forte', { redirect: product('105000') }),
      node('faisca', 'Faísca 14"', 57, 'Pequeno e rápido', { redirect: product('110000') }),
    ],
  }),
];

/** The app shows the children of the first family only. */
export const families: FamilyNode[] = [
  node('notebooks', 'Notebooks', 51, 'Todas as linhas', { children: notebookFamilies }),
];
