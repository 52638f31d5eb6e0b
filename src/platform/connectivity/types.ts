/** Null: the device can't tell. */
export type Connected = boolean | null;

export interface Connectivity {
  isConnected(): Promise<Connected>;
  /** Tells how it stands now and at every change; gives back what ends it. */
  watch(listener: (connected: Connected) => void): () => void;
}
