export interface AppVersion {
  /** The store's count of builds, as text; empty where the app was not installed from a store. */
  buildNumber: string;
}
