/**
 * Checks by the response status alone that a proxy path and an admin path refuse requests without
 * a live app token.
 */
const ask = async (authorization?: string, path = '/admin/super-app/app-version') => {
  const headers: Record<string, string> = authorization === undefined ? {} : { authorization };
  return (await fetch(sandbox.origin + path, { headers })).status;
};

it('the proxy and the admin back end require the app token', async () => {
  const { IdToken } = sandbox.state.userPool.signIn();
  expect(await ask(`Bearer ${IdToken}`)).toBe(200);
  // The same token has just been accepted, so its 401 below is due to the revocation.
  sandbox.state.userPool.expireTokens();
  for (const bearer of [undefined, '', 'Bearer ', 'Bearer null', 'Bearer x', `Bearer ${IdToken}`]) {
    // The bearer is compared along with the status so that a failure shows which one it was.
    expect([bearer, await ask(bearer)]).toEqual([bearer, 401]);
    expect([bearer, await ask(bearer, '/proxy/api/dataentities/CL/search')]).toEqual([bearer, 401]);
  }
  expect(await ask(undefined, '/proxy/max-retries/user-can-login?email=a%40b.co')).toBe(200);
});
