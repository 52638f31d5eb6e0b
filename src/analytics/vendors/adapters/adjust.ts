/*
 * Implements the attribution interface on the Adjust SDK, building one AdjustEvent per tracked
 * event.
 */
import { Adjust, AdjustConfig, AdjustEvent } from 'react-native-adjust';
import type { Attribution } from '../attribution';

export const attribution: Attribution = {
  start: ({ appToken, environment }) => Adjust.initSdk(new AdjustConfig(appToken, environment)),
  close: () => Adjust.componentWillUnmount(),
  // The callback is skipped while the SDK has no id to give.
  getId: (callback) => Adjust.getAdid((id) => id && callback(id)),

  trackEvent({ token, callbackParameters, revenue, deduplicationId }) {
    const event = new AdjustEvent(token);
    for (const [name, value] of callbackParameters) event.addCallbackParameter(name, value);
    // Revenue and deduplication id are optional and are set only when present, before the event is
    // sent.
    if (revenue) event.setRevenue(revenue.amount, revenue.currency);
    if (deduplicationId) event.setDeduplicationId(deduplicationId);
    Adjust.trackEvent(event);
  },
};
