import { useEffect, useLayoutEffect } from 'react';
import { LogBox } from 'react-native';
import * as attributionBridge from '@/analytics/attributionBridge';
import * as crashReports from '@/analytics/crashReports';
import { initSmartlook } from '@/analytics/sessionRecording';
import { notifications } from '@/platform/notifications';
import { printError } from '@/utils/printError';

async function requestPushNotificationPermission(): Promise<void> {
  try {
    const answer = await notifications.askPermission();
    console.log(
      answer === 'automatic'
        ? 'Push notification permission is automatically granted on Android < 13'
        : `Push notification permission ${answer}`,
    );
  } catch (error) {
    printError('Error requesting push notification permissions:', error);
  }
}

/** One-time start-up tasks. They are independent and none is awaited. */
export function useStartUp(): void {
  // A layout effect, so that errors in other components' effects are reported too.
  useLayoutEffect(
    () => crashReports.start(() => import('@/analytics/vendors/remoteCrashReporter')),
    [],
  );

  useEffect(() => {
    void requestPushNotificationPermission();
    attributionBridge.start();
    initSmartlook().catch((error) => printError('Session recording did not start:', error));
    LogBox.ignoreAllLogs();
    return () => attributionBridge.close();
  }, []);
}
