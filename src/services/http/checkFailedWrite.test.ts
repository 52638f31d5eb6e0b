import { AxiosError } from 'axios';
import { advanceTime } from '../../../test/clock';
import { checkFailedWrite } from './checkFailedWrite';

test.each([
  ['finds nothing', async () => undefined, 4],
  ['is offline', () => Promise.reject(new AxiosError('Network Error', 'ERR_NETWORK')), 4],
  // Each further one would keep the customer waiting for half a minute.
  ['times out', () => Promise.reject(new AxiosError('timeout', 'ECONNABORTED')), 1],
])(
  'after a lost response, a check that %s runs as often as it can help',
  async (_, check, count) => {
    const lost = new AxiosError('Network Error', 'ERR_NETWORK');
    const checks = jest.fn(check);
    const outcome = expect(checkFailedWrite(lost, checks)).rejects.toBe(lost);
    await advanceTime(3000);
    await outcome;
    expect(checks).toHaveBeenCalledTimes(count);
  },
);
