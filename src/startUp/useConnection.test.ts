import { act, renderHook } from '@testing-library/react-native';
import { advanceClock } from '../../test/advanceClock';
import { useConnection } from './useConnection';

const mockNetwork = { isConnected: true, report: (_: boolean) => {} };
jest.mock('@/platform/connectivity', () => ({
  connectivity: {
    isConnected: async () => mockNetwork.isConnected,
    watch: (listener: typeof mockNetwork.report) => {
      mockNetwork.report = listener;
      return () => {};
    },
  },
}));

type Step = [event: 'online' | 'offline' | 'retry', ms: number, shows: 'app' | 'offline screen'];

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
])('%s', async (_, ...steps) => {
  const { result } = await renderHook(useConnection);
  for (const [event, ms, shows] of steps) {
    await act(async () => {
      if (event === 'retry') return result.current.checkConnection();
      mockNetwork.isConnected = event === 'online';
      mockNetwork.report(mockNetwork.isConnected);
    });
    await advanceClock(ms);
    expect(result.current.isConnected ? 'app' : 'offline screen').toBe(shows);
  }
});
