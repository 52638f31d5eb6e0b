import { handleImgURL, resizeProductImage } from './productImages';

test.each([
  [
    'https://loja/arquivos/ids/155-500-auto/tv.jpg?v=1',
    'https://loja/arquivos/ids/155-300-300/tv.jpg?v=1',
  ],
  ['https://loja/arquivos/ids/155/tv.jpg', 'https://loja/arquivos/ids/155-300-300/tv.jpg'],
  ['https://loja/arquivos/ids/155', 'https://loja/arquivos/ids/155-300-300'],
  ['https://loja/tv.jpg', 'https://loja/tv.jpg'],
  [undefined, undefined],
])('%s is requested at the rendered size', (url, sized) => {
  expect(resizeProductImage(url, 300.4, 299.5)).toBe(sized);
});

test('image URLs use https', () => {
  expect(handleImgURL('http://loja/http.png')).toBe('https://loja/http.png');
  expect(handleImgURL('https://loja/a.png')).toBe('https://loja/a.png');
  expect(handleImgURL('//loja/a.png')).toBe('//loja/a.png');
});
