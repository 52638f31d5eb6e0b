import * as bridge from './attributionBridge';
import { sessionStorage } from './sessionStorage';
import { attribution } from './vendors/attribution';
import { calls, clearCalls } from './vendors/calls';

beforeEach(clearCalls);

test('the device id is kept two seconds after the start', () => {
  jest.useFakeTimers();
  bridge.start();
  expect(calls()).toEqual([
    ['attribution.start', { appToken: 'sandbox00000', environment: 'production' }],
  ]);
  jest.advanceTimersByTime(1999);
  expect(sessionStorage.getItem('ADJUST_ID')).toBeUndefined();
  jest.advanceTimersByTime(1);
  expect(sessionStorage.getItem('ADJUST_ID')).toBe('local-device');
  jest.useRealTimers();
});

test('events carry their parameters in order, a sale its amount too', () => {
  bridge.trackEvent(bridge.EVENT_VIEW_PRODUCT, { name: 'Celular', price: 9.9 });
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

test('a placed order does not notice that its event failed', () => {
  jest.spyOn(attribution, 'trackEvent').mockImplementationOnce(() => {
    throw new Error('SDK');
  });
  expect(() => bridge.trackRevenue(1)).not.toThrow();
});
