/*
 * Builds the initial messages afresh at each call, with dates relative to now: the three texts are
 * 1, 7 and 13 days old.
 */
import { customers } from '../../customers/data/customers.ts';

interface Message {
  /**
   * Both kinds occur, so ids have to be compared as strings.
   */
  id: string | number;
  user: string;
  content: string;
  created_at: string | null;
  read: boolean;
}

const DAY = 24 * 60 * 60 * 1000;

/**
 * The order matters: a later text gets an older date, and the last one is marked as read.
 */
const CONTENTS = [
  '<h3>Semana do Notebook</h3><p>Até <strong>20% de desconto</strong> em modelos selecionados, só até domingo.</p>',
  '<p><strong>Seus pontos NorvClub vencem em breve.</strong></p><p>Troque por:</p><ul><li>cupons de desconto</li><li>frete grátis</li></ul>',
  '<p>Boas-vindas ao app Norv! Acompanhe aqui as novidades e os avisos sobre a sua conta.</p>',
];

/** Two customers have messages, newest first; the last one is read. */
export const seededMessages = (): Message[] =>
  [customers.adult, customers.manyOrders].flatMap(({ email }, customer) =>
    CONTENTS.map((content, at) => {
      // Unique across customers: the first has 1 to 3, the second 101 to 103.
      const id = customer * 100 + at + 1;
      return {
        // Older messages have numeric ids.
        id: at ? id : `msg-${id}`,
        user: email,
        content,
        created_at: new Date(Date.now() - (at * 6 + 1) * DAY).toISOString(),
        read: at === CONTENTS.length - 1,
      };
    }),
  );
