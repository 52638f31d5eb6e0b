/*
 * Writes session-recording calls to the shared call record, each under a `sessionRecorder.` name.
 * The methods are async, so callers get a promise that resolves once the entry is stored.
 * `SensitiveView` is React Native's own `View`, so it takes the same props and lays out its
 * children in the same way.
 */
import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';
import { recordCall } from './calls';

/** The session-recording SDK. */
export interface SessionRecorder {
  setProjectKey(key: string): Promise<void>;
  setRenderingMode(mode: 'native'): Promise<void>;
  start(): Promise<void>;
  setUserIdentifier(id: string): Promise<void>;
  setUserEmail(email: string): Promise<void>;
  setUserName(name: string): Promise<void>;
  setUserProperty(name: string, value: string): Promise<void>;
  /**
   * Entering and leaving are separate calls that carry only the screen's name. Nothing here pairs
   * them, so the caller must send both with the same name.
   */
  trackNavigationEnter(screen: string): Promise<void>;
  trackNavigationExit(screen: string): Promise<void>;
  /** A view that recordings show masked. */
  SensitiveView: ComponentType<ViewProps>;
}

export const sessionRecorder: SessionRecorder = {
  setProjectKey: async (key) => recordCall('sessionRecorder.setProjectKey', key),
  setRenderingMode: async (mode) => recordCall('sessionRecorder.setRenderingMode', mode),
  start: async () => recordCall('sessionRecorder.start'),
  setUserIdentifier: async (id) => recordCall('sessionRecorder.setUserIdentifier', id),
  setUserEmail: async (email) => recordCall('sessionRecorder.setUserEmail', email),
  setUserName: async (name) => recordCall('sessionRecorder.setUserName', name),
  setUserProperty: async (...property) =>
    recordCall('sessionRecorder.setUserProperty', ...property),
  trackNavigationEnter: async (screen) =>
    recordCall('sessionRecorder.trackNavigationEnter', screen),
  trackNavigationExit: async (screen) => recordCall('sessionRecorder.trackNavigationExit', screen),
  SensitiveView: View,
};
