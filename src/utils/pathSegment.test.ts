import { pathSegment } from './pathSegment';

test.each(['a/b?c#d', '..', '.', '%2e%2e', 'São Paulo', '01310-100'])(
  '%s stays one segment of the address',
  (text) => {
    const { pathname, search, hash } = new URL(`https://loja.exemplo/a/${pathSegment(text)}/b`);
    // "/a/x/b" splits into four pieces, the first empty. An unencoded slash or ".." would change
    // that count.
    expect([pathname.split('/').length, search, hash]).toEqual([4, '', '']);
  },
);
