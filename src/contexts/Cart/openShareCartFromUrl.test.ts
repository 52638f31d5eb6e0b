import { readShareCartOrder } from './openShareCartFromUrl';

const APP = 'direzadid://direzadid';
const SITE = `${sandbox.origin}/admin`;
const CART = '/super-app/share/cart';

test.each([
  [`${APP}${CART}/ab12`, 'ab12', undefined],
  [`${SITE}${CART}/ab12/checkout?utm_source=grupo%20familia`, 'ab12', 'grupo familia'],
  [`${APP}${CART}/ab12/#x`, 'ab12', undefined],
  [`${APP}${CART}/ab12?utm_source=&utm_source=x&utm_source=y`, 'ab12', 'x'],
  [`${APP}${CART}/ab12?utm_source=50%`, 'ab12', undefined],
])('%s is a shared-cart link', (url, orderFormId, shareSource) => {
  expect(readShareCartOrder(url)).toEqual({ orderFormId, shareSource });
});

test.each([
  `${APP}${CART}/ab12/itens`,
  `${APP}${CART}/`,
  `${APP.toUpperCase()}${CART}/ab12`,
  `${APP}/super-app/share/product/12`,
  `https://outra.loja/?${APP}${CART}/ab12`,
  '',
  null,
])('%s is not a shared-cart link', (url) => expect(readShareCartOrder(url)).toBeNull());
