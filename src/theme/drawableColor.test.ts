import { drawableColor, isLight } from './drawableColor';

test.each(['4d4796', '#4d479', 'verde', '', undefined])('the colour %p is replaced', (color) => {
  expect(drawableColor(color, 'green')).toBe('green');
});

test('light and dark colours are told apart', () => {
  expect(['#ffffff', 'yellow', '#3d5a1e', 'black'].map(isLight)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
