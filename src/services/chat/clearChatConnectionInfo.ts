import { keyValueStore } from '@/platform/keyValueStore';

const KEYS = [
  '@hashConnection',
  '@attendantConnectionData',
  '@customerConnectionData',
  '@customerHasEnteredChat',
];

/** The older chat starts afresh: what the device knows of the last conversation goes. */
export async function clearChatConnectionInfo(): Promise<void> {
  for (const key of KEYS) await keyValueStore.remove(key);
}
