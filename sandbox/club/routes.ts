/*
 * Issues access tokens and serves the loyalty club to clients that hold one. The token route
 * stores each new token in the club state, and a middleware looks up the authorization header
 * there before a club route runs. Members are keyed by e-mail in lower case. Their points balance
 * isn't stored but summed from the history, so a change of points is a new history entry.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { CustomersState } from '../customers/state.ts';
import { settings } from '../settings.ts';
import { objectives, REWARD_TYPES, terms } from './data/programme.ts';
import { type ClubState, type Member, movement, newMember } from './state.ts';

const PAGE_SIZE = 10;
const NOT_A_MEMBER = { message: 'Cliente não encontrado' };

/**
 * Redemptions are negative entries, so a plain sum is enough: 350 + 150 - 499 leaves 1. Without a
 * member the balance is 0.
 */
const balanceOf = (member?: Member) =>
  member?.history.reduce((sum, { Points }) => sum + Points, 0) ?? 0;

/** The identity provider's client-credentials grant. */
export function clubTokens(state: ClubState): Hono {
  return new Hono().post('/oauth2/token', async (c) => {
    // The whole header is compared, so the setting must hold the complete value, including any
    // scheme. This check comes first and decides the error when several inputs are wrong.
    if (c.req.header('authorization') !== settings.OAUTH_TOKEN_SECRET) {
      return c.json({ error: 'invalid_client' }, 400);
    }
    const { grant_type, scope } = await c.req.parseBody();
    if (grant_type !== 'client_credentials') return c.json({ error: 'invalid_grant' }, 400);
    if (scope !== 'app/json.read') return c.json({ error: 'invalid_scope' }, 400);
    const token = randomUUID();
    // The club's middleware accepts only tokens found in this set.
    state.club.tokens.add(token);
    return c.json({ access_token: token, expires_in: 3600, token_type: 'Bearer' });
  });
}

/** The loyalty club. It accepts only its own access tokens, without "Bearer". */
export function club(state: ClubState & CustomersState): Hono {
  // The map's keys are in lower case, so code that adds a member must convert the e-mail too.
  const memberOf = (email: string) => state.club.members.get(email.toLowerCase());

  return new Hono()
    .use(async (c, next) => {
      // Hono runs handlers in the order they were added, so this check must stay above the routes
      // it covers.
      const known = state.club.tokens.has(c.req.header('authorization') ?? '');
      return known ? next() : c.json({ message: 'Unauthorized' }, 401);
    })
    .get('/rewards', (c) => c.json({ Items: state.club.rewards }))
    .get('/objectives/active', (c) => c.json({ Items: objectives }))
    .get('/terms', (c) => c.json({ Terms: terms }))
    .post('/customer', async (c) => {
      const { email } = await c.req.json();
      // `String` turns a missing e-mail into a text without "@", which gives a 400 instead of an
      // exception.
      if (!String(email).includes('@')) return c.json({ message: 'E-mail inválido' }, 400);
      // Signing up again keeps the existing member with their history, and still answers 201.
      if (!memberOf(email)) state.club.members.set(email.toLowerCase(), newMember());
      return c.json({ Success: true }, 201);
    })
    .get('/customer/:email/points', (c) => {
      // An unknown e-mail isn't an error here: the answer has `CustomerExists` false, 0 points and
      // null cashback.
      const member = memberOf(c.req.param('email'));
      return c.json({
        CustomerExists: Boolean(member),
        PointsBalance: balanceOf(member),
        CashbackBalance: member?.cashback ?? null,
      });
    })
    .get('/customer/:email/history', (c) => {
      const history = memberOf(c.req.param('email'))?.history ?? [];
      // Pages start at 1. With 13 entries, page 1 ends at 10 and has a next page, while page 2
      // covers entries 10 to 19, returns the last 3 and has none.
      const end = Number(c.req.query('page') ?? 1) * PAGE_SIZE;
      const Items = history.slice(end - PAGE_SIZE, end);
      return c.json({ Items, HasNextPage: end < history.length });
    })
    .get('/customer/:email', (c) => {
      const email = c.req.param('email').toLowerCase();
      const member = memberOf(email);
      if (!member) return c.json(NOT_A_MEMBER, 404);
      const ReferralURL = `${new URL(c.req.url).origin}/?indicacao=${member.referralCode}&origem=app`;
      const profile = state.records.CL.find((record) => record.email === email);
      const BirthdayDate = member.birthday ?? profile?.birthDate ?? null;
      return c.json({ Result: { BirthdayDate, ReferralURL } });
    })
    .post('/customer/:email', async (c) => {
      const member = memberOf(c.req.param('email'));
      if (!member) return c.json(NOT_A_MEMBER, 404);
      // Expects day/month/year and stores it in ISO order: 31/12/1990 becomes 1990-12-31T00:00:00.
      const date = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec((await c.req.json()).Birthday);
      if (!date) return c.json({ message: 'Data inválida' }, 400);
      member.birthday = `${date[3]}-${date[2]}-${date[1]}T00:00:00`;
      return c.json({ Success: true });
    })
    .post('/customer/:email/referfriend/:friend', (c) => {
      const { email, friend } = c.req.param();
      if (!memberOf(email)) return c.json(NOT_A_MEMBER, 404);
      const isCustomer = state.records.CL.some((record) => record.email === friend);
      // The set belongs to the whole club, so a friend referred by one member can't be referred
      // again by another.
      if (isCustomer || state.club.referredEmails.has(friend)) {
        return c.json({ message: 'E-mail já cadastrado' }, 400);
      }
      state.club.referredEmails.add(friend);
      return c.json({ Success: true });
    })
    .post('/rewards/:id/redeem/:email', (c) => {
      const member = memberOf(c.req.param('email'));
      if (!member) return c.json(NOT_A_MEMBER, 404);
      const reward = state.club.rewards.find(({ Id }) => String(Id) === c.req.param('id'));
      // Cashback and rewards without a price in points can't be redeemed. They get the same 404 as
      // an unknown id.
      if (!reward?.IsActive || !reward.Points || reward.RewardType === REWARD_TYPES.cashback) {
        return c.json({ message: 'Recompensa indisponível' }, 404);
      }
      // An equal balance is enough: 500 points buy a reward of 500 and leave 0.
      if (balanceOf(member) < reward.Points) return c.json({ message: 'Saldo insuficiente' }, 400);
      // The negative entry is what lowers the balance. It goes to the front because the history is
      // newest first.
      member.history.unshift(movement('reward', -reward.Points, reward.Title));
      return c.json({ Success: true });
    });
}
