/*
 * Drives the running sandbox over HTTP as the app would, and reaches into `sandbox.state` where a
 * test needs a session, an expiry or a fresh search index at once. The helpers at the top build on
 * each other: `login` makes two `form` posts to the identity service, and `whoIs` uses `call`,
 * which adds the app's bearer token and the customer's cookie.
 */
import { customers } from '../customers/data/customers';

const PLATFORM = '/login/api/vtexid/pub';

/**
 * Signs in to the user pool for each call, so a 401 in these tests comes from the customer's
 * session and not from an old app token. Without a cookie argument the header holds the text
 * 'null', which matches no session.
 */
async function call(method: string, path: string, body?: object, cookie = '') {
  const answer = await fetch(sandbox.origin + path, {
    method,
    headers: {
      authorization: `Bearer ${sandbox.state.userPool.signIn().IdToken}`,
      cookie: `VtexIdclientAutCookie=${cookie || 'null'}`,
      'content-type': 'application/json',
    },
    body: body && JSON.stringify(body),
  });
  const text = await answer.text();
  // An answer such as 204 has no body, and `JSON.parse('')` would throw.
  return { status: answer.status, data: text ? JSON.parse(text) : undefined };
}

/**
 * Both the name and the value of each field are encoded, so that a password with "&", "=" or "+"
 * arrives unchanged.
 */
const form = async (path: string, fields: Record<string, string>) => {
  const answer = await fetch(sandbox.origin + PLATFORM + path, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: Object.entries(fields)
      .map((pair) => pair.map(encodeURIComponent).join('='))
      .join('&'),
  });
  return answer.json();
};

/**
 * The validation accepts only a token that the start request has handed out, so the order of the
 * two posts matters.
 */
async function login(email: string, password: string) {
  const { authenticationToken } = await form('/authentication/start', { appStart: 'true' });
  return form('/authentication/classic/validate', { login: email, authenticationToken, password });
}

const whoIs = (cookie: string) =>
  call('GET', '/store/api/vtexid/pub/authenticated/user', undefined, cookie);

it('logs a customer in until the session expires', async () => {
  const { email, password } = customers.oddCharacters;
  const { authStatus, authCookie } = await login(email, password);
  expect(authStatus).toBe('Success');
  expect((await whoIs(authCookie.Value)).data).toEqual({ user: email });

  // After this the user route still answers 200, with null for "nobody", while the customer data
  // answers 401.
  sandbox.state.sessions.expire();
  expect(await whoIs(authCookie.Value)).toEqual({ status: 200, data: null });
  const search = `/proxy/api/dataentities/CL/search?email=${encodeURIComponent(email)}&_fields=id`;
  expect((await call('GET', search, undefined, authCookie.Value)).status).toBe(401);
});

// The platform and the limiter count separately, so each round has to fail at both.
it('blocks a customer for an hour after five wrong passwords, and so does the limiter', async () => {
  const { email, password } = customers.adult;
  const limiter = (what: string) => call('GET', `/proxy/max-retries/${what}?email=${email}`);
  const answers = [];
  for (let attempt = 0; attempt < 5; attempt += 1) {
    answers.push(await login(email, 'wrong'));
    // This check precedes the round's own report, so even in the fifth round the limiter knows of
    // four failures and still allows the login.
    expect((await limiter('user-can-login')).status).toBe(200);
    await limiter('on-attempt-failure');
  }
  // The right password no longer helps, as the block is checked first.
  answers.push(await login(email, password));
  const wrong = { authStatus: 'WrongCredentials' };
  const blocked = { authStatus: 'BlockedUser' };
  // The fifth wrong password already gets 'BlockedUser', because the platform asks for the block
  // again after counting it.
  expect(answers).toEqual([wrong, wrong, wrong, wrong, blocked, blocked]);
  expect((await limiter('user-can-login')).status).toBe(429);
});

it('shows and changes only what is the customer’s own', async () => {
  const { adult, minor, manyOrders } = customers;
  const cookie = sandbox.state.sessions.start(adult.email);
  const own = (method: string, path: string, body?: object) =>
    call(method, `/proxy/api/dataentities/${path}`, body, cookie);
  const addresses = async () => {
    // Searches show a write only after the index has caught up.
    sandbox.state.searchIndex.catchUp();
    return (await own('GET', `AD/search?userId=${adult.record.id}&_fields=_all`)).data;
  };

  expect((await own('GET', `CL/search?email=${minor.email}&_fields=id`)).data).toEqual([]);
  expect((await own('GET', `AD/search?userId=${minor.record.id}&_fields=_all`)).data).toEqual([]);
  // A foreign address is reported as not found, not as forbidden.
  expect((await own('DELETE', `AD/documents/${minor.record.id}-1`)).status).toBe(404);

  const before = await addresses();
  const created = await own('POST', 'AD/documents', {
    street: 'Rua Nova',
    userId: adult.record.id,
  });
  const id = created.data.DocumentId;
  const search = `AD/search?userId=${adult.record.id}&_fields=_all`;
  // No `catchUp` here on purpose: the new address must not be found yet.
  expect((await own('GET', search)).data).toEqual(before);
  // Only the number is sent; the street and the owner from the creation must survive the update.
  await own('PUT', 'AD/documents', { id, number: '7' });
  expect(await addresses()).toEqual([
    ...before,
    { id, userId: adult.record.id, street: 'Rua Nova', number: '7' },
  ]);
  await own('DELETE', `AD/documents/${id}`);
  expect(await addresses()).toEqual(before);

  // The sign-up searches as a guest, and an old record holds the formatted CPF.
  const byDocument = (document: string) =>
    call('GET', `/proxy/api/dataentities/CL/search/document/${document}?_fields=email%2Cdocument`);
  // The document is matched as written: the bare digits find nothing, the formatted text finds the
  // old record.
  expect((await byDocument('17320508052')).data).toEqual([]);
  expect((await byDocument('173.205.080-52')).data).toEqual([
    { email: manyOrders.email, document: '173.205.080-52' },
  ]);
  const taken = `/proxy/api/dataentities/CL/search?email=${adult.email}&_fields=id,email&withoutCookie=true`;
  expect((await call('GET', taken)).data).toHaveLength(1);
});

it('verifies an age by the registry, three times at most', async () => {
  const { mismatch, unverified, adult } = customers;
  // Every call starts a new session, so the attempts left must be counted for the customer and not
  // for the session.
  const validate = async (who: { email: string }, cpf: string, nascimento: string) => {
    const cookie = sandbox.state.sessions.start(who.email);
    const path = '/admin/super-app/age-verification/validate';
    return call('POST', path, { cpf, nascimento }, cookie);
  };
  const { document } = mismatch.record;
  // Another customer's CPF costs no attempt: the mismatch after it still leaves 2. An unknown CPF
  // does cost one, so the second customer goes from 2 to 1 to blocked, and stays blocked with
  // another birth date. Dates are day, month, year: 21031984 makes the customer an adult on
  // 2002-03-21, 18 years later.
  const results = [
    await validate(mismatch, adult.record.document, '01011990'),
    await validate(mismatch, document, '01011990'),
    await validate(mismatch, document, '21031984'),
    await validate(mismatch, document, '21031984'),
    await validate(unverified, '00000000191', '01011990'),
    await validate(unverified, unverified.record.document, '01011990'),
    await validate(unverified, unverified.record.document, '01011990'),
    await validate(unverified, unverified.record.document, '02111998'),
  ];
  expect(results).toEqual([
    { status: 409, data: { code: 'CPF_IN_USE' } },
    { status: 422, data: { status: 'mismatch', attemptsRemaining: 2 } },
    { status: 200, data: { status: 'verified', ageAdultSince: '2002-03-21' } },
    { status: 409, data: { code: 'ALREADY_VERIFIED' } },
    { status: 404, data: { status: 'mismatch', attemptsRemaining: 2 } },
    { status: 422, data: { status: 'mismatch', attemptsRemaining: 1 } },
    { status: 423, data: { status: 'blocked' } },
    { status: 423, data: { status: 'blocked' } },
  ]);
});
