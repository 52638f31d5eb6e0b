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

test('a token is text, whatever signs it holds', () => {
  expect(updateCookieToken('VtexIdclientAutCookie=old', "$&$1$'")).toBe(
    "VtexIdclientAutCookie=$&$1$'",
  );
});
