/*
 * Sends shopping events to the Facebook SDK, translating the app's field names into the SDK's
 * parameter names. All events obtain the logger through one function, which initializes the SDK on
 * first use.
 */
import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import type { AppEvents, Content } from '../appEvents';

const { AppEvents: Event, AppEventParams: Param } = AppEventsLogger;

let isInitialized = false;

function logger() {
  // If this throws, the flag below stays false and the next event tries again.
  if (!isInitialized) Settings.initializeSDK();
  isInitialized = true;
  return AppEventsLogger;
}

const logContent = (event: string, { valueToSum, contentType, contentId, currency }: Content) =>
  logger().logEvent(event, valueToSum, {
    [Param.ContentType]: contentType,
    [Param.ContentID]: contentId,
    [Param.Currency]: currency,
  });

export const appEvents: AppEvents = {
  // The async keyword turns a synchronous exception from the SDK into a rejection.
  viewedContent: async (content) => logContent(Event.ViewedContent, content),
  addedToCart: async (content) => logContent(Event.AddedToCart, content),

  searched: async ({ contentType, searchString, success }) =>
    logger().logEvent(Event.Searched, {
      [Param.ContentType]: contentType,
      [Param.SearchString]: searchString,
      [Param.Success]: success,
    }),

  purchased: async (amount, currency, { contentType, numItems, content }) =>
    logger().logPurchase(amount, currency, {
      [Param.ContentType]: contentType,
      [Param.NumItems]: numItems,
      [Param.Content]: content,
    }),
};
