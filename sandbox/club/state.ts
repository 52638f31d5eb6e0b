import { randomUUID } from 'node:crypto';
import { customers } from '../customers/data/customers.ts';
import { POINT_TYPES, rewards } from './data/programme.ts';

const DAY_MS = 86_400_000;

export const movement = (
  type: keyof typeof POINT_TYPES,
  Points: number,
  Title: string,
  daysAgo = 0,
) => ({
  Title,
  Points,
  PointType: POINT_TYPES[type],
  Date: new Date(Date.now() - daysAgo * DAY_MS).toISOString(),
});

/** A member who joined `daysAgo` and received the 500 welcome points. */
export const newMember = (daysAgo = 0) => ({
  /** Newest first. The balance is its sum. */
  history: [
    movement('admin', 350, 'Bônus de boas-vindas', daysAgo),
    movement('signUp', 150, 'Cadastro no Norv Club', daysAgo),
  ],
  cashback: 0,
  /** As told to the club. Until then it takes the one in the customer's profile. */
  birthday: null as string | null,
  referralCode: randomUUID().slice(0, 8),
});

export type Member = ReturnType<typeof newMember>;

function longTimeMember(purchases: number[], cashback = 0): Member {
  const member = newMember(330);
  member.history.unshift(
    movement('review', 150, 'Avaliação de produto', 3),
    movement('reward', -499, 'Cupom de R$ 25,00', 9),
    movement('admin', 0, 'Revisão de saldo', 12),
    ...purchases.map((points, at) => movement('purchase', points, 'Compra na Norv', 20 + at * 25)),
  );
  return { ...member, cashback };
}

export const createClubState = () => ({
  club: {
    tokens: new Set<string>(),
    rewards: rewards(),
    /** By e-mail in lower case. */
    members: new Map([
      [customers.adult.email, longTimeMember([189, 349, 99, 1299, 79, 259, 129, 445], 42.9)],
      [customers.manyOrders.email, longTimeMember([4299, 6899, 549])],
    ]),
    referredEmails: new Set<string>(),
  },
});

export type ClubState = ReturnType<typeof createClubState>;
