/*
 * Checks the level arithmetic against balances below, at, between and above the reward prices, and
 * with missing data.
 */
import { clubLevels } from './clubLevels';

const reward = (Points: number, IsActive = true) => ({ Id: 1, RewardType: 0, Points, IsActive });
/**
 * Unsorted and with an inactive 300 in the middle: a balance of 400 must still lie between 200 and
 * 1000, which gives 200 / 800 = 25%.
 */
const rewards = [reward(1000), reward(300, false), reward(200)];

test.each([
  ['no points', 0, rewards, [0, 0, 200, 0]],
  ['exactly at a level', 200, rewards, [200, 200, 1000, 0]],
  ['between two levels', 400, rewards, [400, 200, 1000, 25]],
  ['above the top level', 1500, rewards, [1500, 1000, 0, 100]],
  ['no active reward', 400, [reward(300, false)], [400, 0, 0, 100]],
  ['a known balance without rewards', 400, [], [400, 0, 0, 0]],
  ['an unknown balance', undefined, rewards, [0, 0, 0, 0]],
])('%s', (_name, balance, list, [currentPoints, previousLevel, nextLevel, progressPercentage]) => {
  const points =
    balance === undefined ? undefined : { CustomerExists: true, PointsBalance: balance };
  expect(clubLevels(points, list)).toEqual({
    currentPoints,
    previousLevel,
    nextLevel,
    progressPercentage,
  });
});
