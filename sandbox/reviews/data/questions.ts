import type { CatalogProduct } from '../../catalogue/data/product.ts';
import { chance } from '../../catalogue/data/variant.ts';

export interface ProductQuestion {
  Question: string;
  User: { Name: string | null };
  Date: string | null;
  Answers: { Answer: string }[];
}

/** A question applies when the product has the named feature; "{}" stands for its value. */
const ASKED: [spec: string, question: string, answer: string][] = [
  [
    'Memória RAM',
    'Dá para aumentar a memória depois?',
    'Sim. Ele sai de fábrica com {} e aceita mais memória; a troca na nossa assistência mantém a garantia.',
  ],
  [
    'Bateria',
    'Quanto dura a bateria?',
    'A bateria é de {}. O tempo muda com o brilho da tela e os programas abertos.',
  ],
  ['Conexões', 'Quais entradas ele tem?', 'São estas: {}.'],
  ['Sistema operacional', 'Já vem com o sistema instalado?', 'Sim, com {} pronto para usar.'],
  ['Peso', 'Qual é o peso?', 'São {}, sem a embalagem.'],
  ['Dimensões', 'Qual é o tamanho?', 'Mede {}.'],
  ['Peso suportado', 'Aguenta uma pessoa de 110 kg?', 'Sim, ela suporta até {}.'],
  [
    'Conectividade',
    'Funciona com celular?',
    'A conexão é esta: {}. Celulares com a mesma conexão funcionam.',
  ],
  ['Tamanho', 'Cabe o meu notebook?', 'Foi feita para {}.'],
  ['Resolução', 'Qual é a resolução?', 'É {}.'],
  [
    'Cor',
    'A cor é igual à da foto?',
    'Sim, a cor é {}. Telas diferentes podem mudar um pouco o tom.',
  ],
];

const AUTHORS = ['Carla', 'Rodrigo', 'Letícia', 'Fábio', 'Joana', 'Marcelo', 'Bianca'];
const DAY = 24 * 60 * 60 * 1000;

/** Questions about the product, answered from its technical sheet; the newest has no answer. */
export function createQuestions(product: CatalogProduct): ProductQuestion[] {
  const now = Date.now();
  return ASKED.filter(([spec]) => product[spec]).map(([spec, Question, answer], at) => {
    const [value] = product[spec] as [string];
    const isWaiting = at === 0 && chance(`question ${product.productId}`) < 0.3;
    return {
      Question,
      User: {
        Name:
          at === 4
            ? null
            : AUTHORS[Math.floor(chance(`asks ${product.productId} ${at}`) * AUTHORS.length)]!,
      },
      Date: at === 6 ? null : new Date(now - (at * 9 + 2) * DAY).toISOString(),
      Answers: isWaiting ? [] : [{ Answer: `<p>Olá! ${answer.replace('{}', value)}</p>` }],
    };
  });
}
