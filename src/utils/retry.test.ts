import { advanceTime } from '../../test/clock';
import { createRetryTimer } from './retry';

test('a retry timer gives up after a while, until it is reset', async () => {
  const timer = createRetryTimer();
  const attempt: jest.Mock = jest.fn(() => timer.plan(attempt));
  timer.plan(attempt);
  await advanceTime(10 * 60_000);
  const attempts = attempt.mock.calls.length;
  await advanceTime(10 * 60_000);
  expect(attempt).toHaveBeenCalledTimes(attempts);
  timer.reset();
  timer.plan(attempt);
  await advanceTime(2000);
  expect(attempt).toHaveBeenCalledTimes(attempts + 1);
});
