import {
  getPurchaseRestriction,
  isAdult,
  isAgeDataLocked,
  isUnderageUser,
  type AgeData,
} from './ageRules';

const on = (date: string) => new Date(`${date}T12:30:00`);

test.each([
  ['2008-05-10', '2026-05-09', false],
  ['2008-05-10', '2026-05-10', true],
  ['2008-02-29', '2026-02-28', false],
  ['2008-02-29', '2026-03-01', true],
  ['2008-12-31', '2026-01-01', false],
  ['2030-01-01', '2026-01-01', false],
])('born on %s, on %s an adult: %p', (birthDate, today, adult) => {
  expect(isAdult(new Date(`${birthDate}T00:00:00`), on(today))).toBe(adult);
  expect(isUnderageUser({ birthDate }, on(today))).toBe(!adult);
});

const adult = { birthDate: '1990-01-01T00:00:00' };
const minor = { birthDate: '2015-01-01T00:00:00' };

test.each<[string, AgeData | null, ReturnType<typeof getPurchaseRestriction>]>([
  ['a guest', null, null],
  ['an adult', adult, null],
  ['a minor', minor, 'underage'],
  ['no birth date', { birthDate: '' }, null],
  ['an adult since today', { ...minor, ageAdultSince: '2026-06-15' }, null],
  ['an adult from tomorrow', { ...adult, ageAdultSince: '2026-06-16' }, 'underage'],
  ['an invalid adult date', { ...minor, ageAdultSince: 'soon' }, 'underage'],
  ['a blocked adult', { ...adult, ageVerificationStatus: 'blocked_3' }, 'unverified'],
  ['data that mismatch', { ...adult, ageVerificationStatus: 'mismatch' }, 'unverified'],
  ['a blocked company', { ...adult, isCorporate: true, ageVerificationStatus: 'blocked' }, null],
  ['a company of a minor', { ...minor, isCorporate: true }, 'underage'],
])('%s', (_, user, restriction) => {
  expect(getPurchaseRestriction(user, on('2026-06-15'))).toBe(restriction);
});

test.each<[AgeData | null, boolean]>([
  [null, false],
  [{ ageVerificationStatus: 'mismatch' }, false],
  [{ ageVerificationStatus: 'verified_later' }, false],
  [{ ageVerificationStatus: 'verified' }, true],
  [{ ageVerificationStatus: 'blocked_3' }, true],
  [{ ageVerifiedDocument: '52998224725' }, true],
])('the birth date of %j is locked: %p', (user, locked) => {
  expect(isAgeDataLocked(user)).toBe(locked);
});
