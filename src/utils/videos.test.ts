import { getYoutubeID } from './videos';

test.each([
  ['https://exemplo.com/watch?v=ab_C-1&t=30', 'ab_C-1'],
  ['https://exemplo.com/embed/abc?rel=0', 'abc'],
  ['https://exemplo.com/shorts/abc/', 'abc'],
  ['https://exemplo.com/vi/abc/hqdefault.jpg', 'abc'],
  ['https://exemplo.com/watch?nav=1&v=abc', '1'],
  ['só um texto?', 'só um texto?'],
  ['', ''],
])('the video of %p is %p', (address, id) => {
  expect(getYoutubeID(address)).toBe(id);
});
