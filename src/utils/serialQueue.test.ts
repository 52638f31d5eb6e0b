import { serialQueue } from './serialQueue';

test('a task waits for earlier tasks, including failed ones', async () => {
  const inTurn = serialQueue();
  const steps: string[] = [];
  const work = (name: string) => async () => {
    steps.push(`${name} begins`);
    await Promise.resolve();
    steps.push(`${name} ends`);
    if (name === 'a') throw new Error('a failed');
    return name;
  };
  const outcomes = await Promise.allSettled([inTurn(work('a')), inTurn(work('b'))]);
  expect(steps).toEqual(['a begins', 'a ends', 'b begins', 'b ends']);
  expect(outcomes).toMatchObject([{ reason: { message: 'a failed' } }, { value: 'b' }]);
});
