/** An in-memory key-value store; nothing is persisted. */
export class Storage {
  private entries = new Map<string, string>();

  get length(): number {
    return this.entries.size;
  }

  key(index: number): string | undefined {
    return [...this.entries.keys()][index];
  }

  getItem(key: string): string | undefined {
    return this.entries.get(key);
  }

  setItem(key: string, value: string): void {
    this.entries.set(key, value);
  }

  removeItem(key: string): void {
    this.entries.delete(key);
  }

  clear(): void {
    this.entries = new Map();
  }
}

export const sessionStorage = new Storage();

// Some libraries expect a global `sessionStorage`. A browser keeps its own.
if (!('sessionStorage' in globalThis)) Object.assign(globalThis, { sessionStorage });
