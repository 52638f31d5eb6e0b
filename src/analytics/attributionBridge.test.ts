import { advanceTime } from '../../test/clock';
import * as bridge from './attributionBridge';
import { sessionStorage } from './sessionStorage';
import { attribution } from './vendors/attribution';
import { calls, clearCalls } from './vendors/calls';

beforeEach(clearCalls);

test('the device id is stored two seconds after the start', async () => {
  bridge.start();
  expect(calls()).toEqual([['attribution.start', { appToken: '', environment: 'production' }]]);
  await advanceTime(1000);
  expect(sessionStorage.getItem('ADJUST_ID')).toBeUndefined();
  await advanceTime(1000);
  expect(sessionStorage.getItem('ADJUST_ID')).toBe('local-device');
});

test('events carry their parameters in order, a sale its amount too', () => {
  bridge.trackEvent(bridge.EVENT_VIEW_PRODUCT, { id: undefined, name: 'Celular', price: 9.9 });
  bridge.trackRevenue(9.9, undefined, 'T1', { orderId: '1' });
  expect(calls()).toEqual([
    [
      'attribution.trackEvent',
      {
        token: 'viewpr',
        callbackParameters: [
          ['name', 'Celular'],
          ['price', '9.9'],
        ],
      },
    ],
    [
      'attribution.trackEvent',
      {
        token: 'purcha',
        callbackParameters: [['orderId', '1']],
        revenue: { amount: 9.9, currency: 'BRL' },
        deduplicationId: 'T1',
      },
    ],
  ]);
});

test.each([
  ['start', bridge.start],
  ['close', bridge.close],
  ['trackEvent', () => bridge.trackEvent(bridge.EVENT_LOGIN)],
  ['trackEvent', () => bridge.trackRevenue(1)],
] as const)('an SDK that throws in %s does not fail the caller', (method, call) => {
  const sdk = jest.spyOn(attribution, method).mockImplementationOnce(() => {
    throw new Error('SDK');
  });
  expect(call).not.toThrow();
  expect(sdk).toHaveBeenCalled();
  sdk.mockRestore();
});
