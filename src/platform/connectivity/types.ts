/** Null when unknown. */
export type Connected = boolean | null;

export interface Connectivity {
  isConnected(): Promise<Connected>;
  /** Calls the listener now and at every change. Returns a function that removes it. */
  watch(listener: (connected: Connected) => void): () => void;
}
