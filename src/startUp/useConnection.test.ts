import { act, renderHook } from '@testing-library/react-native';
import { advanceClock } from '../../test/advanceClock';
import { device } from '../../test/device';
import { network } from '../../test/network';
import { useConnection } from './useConnection';

type Event = 'online' | 'offline' | 'retry' | 'refuse' | 'hang';
type Step = [event: Event, ms: number, shows: 'app' | 'offline screen'];

test.each<[string, ...Step[]]>([
  ['one short interruption', ['offline', 2000, 'app'], ['online', 9000, 'app']],
  [
    'repeated short interruptions',
    ['offline', 2000, 'app'],
    ['online', 100, 'app'],
    ['offline', 2000, 'app'],
    ['online', 9000, 'app'],
  ],
  [
    'an interruption that is reported repeatedly',
    ['offline', 2000, 'app'],
    ['offline', 1000, 'offline screen'],
    ['online', 0, 'app'],
  ],
  [
    'a retry without a connection',
    ['offline', 3000, 'offline screen'],
    ['retry', 3500, 'app'],
    ['offline', 1500, 'offline screen'],
  ],
  [
    'a retry, a connection and a short interruption',
    ['offline', 3000, 'offline screen'],
    ['retry', 1000, 'app'],
    ['online', 3000, 'app'],
    ['offline', 2000, 'app'],
    ['online', 9000, 'app'],
  ],
  [
    'an interruption whose check fails',
    ['refuse', 0, 'app'],
    ['offline', 3000, 'offline screen'],
    ['retry', 5000, 'offline screen'],
    ['online', 9000, 'app'],
  ],
  [
    'a connection that returns while the check hangs',
    ['hang', 0, 'app'],
    ['offline', 3500, 'app'],
    ['online', 9000, 'app'],
    ['offline', 4000, 'offline screen'],
  ],
])('%s', async (_, ...steps) => {
  network.report(true);
  const { result } = await renderHook(useConnection);
  for (const [event, ms, shows] of steps) {
    await act(async () => {
      if (event === 'retry') result.current.checkConnection();
      else if (event === 'refuse' || event === 'hang') device[event]('network.state');
      else network.report(event === 'online');
    });
    await advanceClock(ms);
    expect(result.current.isConnected ? 'app' : 'offline screen').toBe(shows);
  }
});
