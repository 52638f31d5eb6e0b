/*
 * Sets up the session recorder, ties recordings to a customer and reports screen visits.
 * initSmartlook, identifySmartlookUser and clearSmartlookUser await their calls in turn and let a
 * rejection reach the caller, whereas the tracking hook goes through callVendor.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { callVendor } from './callVendor';
import { sessionRecorder } from './vendors/sessionRecorder';
import { environmentConstants } from '@/config/environmentConstants';
import { systemVersion } from '@/platform/systemVersion';
import { appManifest } from '@/utils/appManifest';

/** Wraps personal data, which recordings then show masked. */
export const { SensitiveView } = sessionRecorder;

export async function initSmartlook(): Promise<void> {
  await sessionRecorder.setProjectKey(environmentConstants.SMARTLOOK_PROJECT_KEY);
  await sessionRecorder.setRenderingMode('native');
  await sessionRecorder.setUserProperty('app_version', appManifest.version);
  await sessionRecorder.setUserProperty('platform', 'android');
  await sessionRecorder.setUserProperty('platform_version', String(systemVersion));
  // Comes last, so that the key, rendering mode and app properties are in place when recording
  // begins.
  await sessionRecorder.start();
}

export async function identifySmartlookUser(
  id: string,
  email?: string,
  name?: string,
): Promise<void> {
  await sessionRecorder.setUserIdentifier(id);
  // A missing email or name is skipped; nothing is sent to blank an earlier value.
  if (email) await sessionRecorder.setUserEmail(email);
  if (name) await sessionRecorder.setUserName(name);
  await sessionRecorder.setUserProperty('user_logged_in', 'true');
}

export async function clearSmartlookUser(): Promise<void> {
  await sessionRecorder.setUserIdentifier('');
  await sessionRecorder.setUserProperty('user_logged_in', 'false');
}

/** Reports the calling screen as entered when it gains focus, and as exited when it loses it. */
export function useSmartlookTracking(screenName: string): void {
  // useCallback keeps the effect stable: a new function on each render would report an exit and an
  // entry every time a focused screen renders.
  useFocusEffect(
    useCallback(() => {
      void callVendor(() => sessionRecorder.trackNavigationEnter(screenName));
      return () => void callVendor(() => sessionRecorder.trackNavigationExit(screenName));
    }, [screenName]),
  );
}
