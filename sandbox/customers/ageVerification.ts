import { Hono, type Context } from 'hono';
import type { IdentityState } from '../identity/state.ts';
import { digits, registry } from './data/customers.ts';
import { type CustomersState, keepForSearches, type StoredRecord } from './state.ts';

type State = CustomersState & IdentityState;

/** Converts "21031984" to the registry's format, "1984-03-21". */
const isoDay = (day: string) => day.replace(/^(\d{2})(\d{2})(\d{4})$/, '$3-$2-$1');

const adultSince = (birth: string) => `${Number(birth.slice(0, 4)) + 18}${birth.slice(4)}`;

/** The customer's own fields stay as they are, even if they are empty. */
function markVerified(record: StoredRecord, cpf: string, birth: string): void {
  Object.assign(record, {
    ageVerificationStatus: 'verified',
    ageAdultSince: adultSince(birth),
    ageVerifiedDocument: cpf,
  });
}

/** A record that was never checked, such as a new account's, is compared with the registry. */
function checkOnce(record: StoredRecord): void {
  const cpf = digits(record.document);
  const birth = registry[cpf];
  if (!record.ageVerificationStatus && birth && String(record.birthDate).startsWith(birth)) {
    markVerified(record, cpf, birth);
  }
}

/** Checks a CPF and birth date against the federal registry. */
export function ageVerification(state: State): Hono {
  const customer = (c: Context) => {
    const email = state.sessions.user(c.req.header('cookie'));
    return state.records.CL.find((record) => record.email === email);
  };

  return new Hono()
    .post('/super-app/cpf/consultas', async (c) => {
      const { cpf, nascimento } = await c.req.json<{ cpf: string; nascimento: string }>();
      const birth = registry[cpf];
      return birth && birth === isoDay(nascimento)
        ? c.json({ nascimento: birth })
        : c.json({ message: 'Not found' }, 404);
    })
    .use('/super-app/age-verification/*', async (c, next) =>
      customer(c) ? next() : c.json({ message: 'Unauthorized' }, 401),
    )
    .get('/super-app/age-verification/status', (c) => {
      const record = customer(c)!;
      checkOnce(record);
      if (record.ageVerificationStatus === 'verified') {
        return c.json({ status: 'verified', ageAdultSince: record.ageAdultSince });
      }
      const attemptsRemaining = state.ageChecks.left(record.id);
      return c.json({ status: attemptsRemaining ? 'mismatch' : 'blocked', attemptsRemaining });
    })
    .post('/super-app/age-verification/validate', async (c) => {
      const record = customer(c)!;
      const { cpf, nascimento } = await c.req.json<{ cpf: string; nascimento: string }>();
      const birth = registry[cpf];
      keepForSearches(state);

      if (record.ageVerificationStatus === 'verified') {
        return c.json({ code: 'ALREADY_VERIFIED' }, 409);
      }
      if (state.ageChecks.blocked(record.id)) return c.json({ status: 'blocked' }, 423);
      if (state.records.CL.some((other) => other !== record && digits(other.document) === cpf)) {
        return c.json({ code: 'CPF_IN_USE' }, 409);
      }
      if (birth && birth === isoDay(nascimento)) {
        markVerified(record, cpf, birth);
        return c.json({ status: 'verified', ageAdultSince: record.ageAdultSince });
      }
      state.ageChecks.fail(record.id);
      const attemptsRemaining = state.ageChecks.left(record.id);
      record.ageVerificationStatus = attemptsRemaining ? 'mismatch' : 'blocked';
      return attemptsRemaining
        ? c.json({ status: 'mismatch', attemptsRemaining }, birth ? 422 : 404)
        : c.json({ status: 'blocked' }, 423);
    });
}
