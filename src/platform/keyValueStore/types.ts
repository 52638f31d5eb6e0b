/** A missing key reads as null; any operation may reject. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface ListableKeyValueStore extends KeyValueStore {
  keys(): Promise<readonly string[]>;
}
