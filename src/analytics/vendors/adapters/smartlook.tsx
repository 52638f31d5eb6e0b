/*
 * Maps the session recorder interface onto the Smartlook SDK. Its async functions also turn a
 * synchronous exception from the native module into a rejection that callers can catch.
 */
import Smartlook, {
  SmartlookRenderingMode,
  SmartlookSensitiveView,
} from 'react-native-smartlook-analytics';
import type { SessionRecorder } from '../sessionRecorder';

// The first read of `Smartlook.instance` calls the native module, so it stays inside async functions.
export const sessionRecorder: SessionRecorder = {
  setProjectKey: async (key) => Smartlook.instance.preferences.setProjectKey(key),
  // Takes no argument: whatever mode the caller names, the native one is set.
  setRenderingMode: async () =>
    Smartlook.instance.state.setRenderingMode(SmartlookRenderingMode.Native),
  start: async () => Smartlook.instance.start(),
  setUserIdentifier: async (id) => Smartlook.instance.user.setIdentifier(id),
  setUserEmail: async (email) => Smartlook.instance.user.setEmail(email),
  setUserName: async (name) => Smartlook.instance.user.setName(name),
  setUserProperty: async (name, value) => Smartlook.instance.user.setUserProperty(name, value),
  trackNavigationEnter: async (screen) => Smartlook.instance.analytics.trackNavigationEnter(screen),
  trackNavigationExit: async (screen) => Smartlook.instance.analytics.trackNavigationExit(screen),
  // isSensitive follows the spread, so a caller's props cannot switch the masking off.
  SensitiveView: (props) => <SmartlookSensitiveView {...props} isSensitive />,
};
