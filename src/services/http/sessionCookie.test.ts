import { updateCookieToken } from './sessionCookie';

test.each([
  [undefined, 'VtexIdclientAutCookie=new'],
  ['VtexIdclientAutCookie=old', 'VtexIdclientAutCookie=new'],
  [
    'checkout=1; VtexIdclientAutCookie_loja=old; VtexIdclientAutCookie=old; a=b=c',
    'checkout=1; VtexIdclientAutCookie_loja=new; VtexIdclientAutCookie=new; a=b=c',
  ],
])('%s', (header, expected) => {
  expect(updateCookieToken(header, 'new')).toBe(expected);
});

test('special characters in a token are not treated as replacement patterns', () => {
  expect(updateCookieToken('VtexIdclientAutCookie=old', "$&$1$'")).toBe(
    "VtexIdclientAutCookie=$&$1$'",
  );
});
