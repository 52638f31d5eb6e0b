/*
 * Checks `decodeSvgIcon` on prefixed and bare base64, with and without a colour, and on input that
 * gives null.
 */
import { decodeSvgIcon } from './decodeSvgIcon';

const encoded = (svg: string) => `data:image/svg+xml;base64,${btoa(svg)}`;

test.each([
  ['<path fill="#000" stroke=""/>', '<path fill="red" stroke="red"/>'],
  ['<path fill="none" stroke="transparent"/>', '<path fill="none" stroke="transparent"/>'],
  ['<stop stop-color="transparent"/>', '<stop stop-color="red"/>'],
  ['<path fill-opacity="1" data-fill="x"/>', '<path fill-opacity="1" data-fill="red"/>'],
  ['<path style="fill:#000;stroke:none"/>', '<path style="fill: red;stroke:none"/>'],
  ['<path style="fill : blue; stroke-width:2"/>', '<path style="fill: red; stroke-width:2"/>'],
])('%s in red is %s', (svg, red) => {
  expect(decodeSvgIcon(encoded(svg), 'red')).toBe(red);
  // Bare base64 without a colour must come back unchanged, so the same rows also prove that
  // recolouring is optional.
  expect(decodeSvgIcon(btoa(svg))).toBe(svg);
});

// The first three return early as falsy; "#" is not base64, so `atob` throws and the catch gives
// null.
test.each([undefined, null, '', 'data:image/svg+xml;base64,#'])('%p is not decoded', (icon) => {
  expect(decodeSvgIcon(icon, 'red')).toBeNull();
});
