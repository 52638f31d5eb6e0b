import { isKitMember } from './useKitlook';

const combo = (skus?: string) => [{ matchedParameters: { 'combo@Marketing': skus } }];

test.each([
  ['101, 102 ,103', 103, true],
  ['101,102,103', '103', true],
  ['101,102,103', 101, false],
  [undefined, 103, false],
  ['', 0, false],
])('a combo of %p and the line of SKU %p', (skus, id, isMember) => {
  expect(isKitMember(combo(skus), { id })).toBe(isMember);
  expect(isKitMember([], { id })).toBe(false);
});
