export interface AppVersion {
  /** The Android version code or the iOS build number. */
  buildNumber: string;
}
