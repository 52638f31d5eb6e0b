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

/** What happens once when the app starts. Nothing here waits for anything else. */
export function useStartUp(): void {
  // Before anybody's effects, so that their errors are reported as well.
  useLayoutEffect(
    () => crashReports.start(() => import('@/analytics/vendors/remoteCrashReporter')),
    [],
  );

  useEffect(() => {
    void requestPushNotificationPermission();
    attributionBridge.start();
    void initSmartlook();
    LogBox.ignoreAllLogs();
    return () => attributionBridge.close();
  }, []);
}
