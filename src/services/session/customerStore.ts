import { sendLog } from '../admin/sendLog';
import { customerKey, onCustomerLeft, sameCustomer, useCurrentCustomer } from './currentCustomer';
import { tokenEntry, type TokenEntry } from './tokenEntry';
import { userTokenStore } from './userTokenStore';
import { keyValueStore } from '@/platform/keyValueStore';
import type { SecureEntry } from '@/platform/secureStore/emptyAfterReinstall';
import { serialQueue } from '@/utils/serialQueue';

const plainEntry = (name: string): TokenEntry => ({
  get: () => keyValueStore.get(name),
  set: (value) => keyValueStore.set(name, value),
  remove: () => keyValueStore.remove(name),
});

/** In a browser, each tab has its own. */
const SECURE = {
  '@norvZuvido:protocols': tokenEntry,
  '@norvZuvido:agreedDelivery': tokenEntry,
  '@norvZuvido:ownRecord': tokenEntry,
  '@norvZuvido:ownAddresses': tokenEntry,
  '@norvZuvido:idTokenPontiva': tokenEntry,
  '@norvZuvido:refreshTokenPontiva': tokenEntry,
} satisfies Partial<Record<SecureEntry, typeof tokenEntry>>;

/**
 * Every stored entry of a customer. They are listed here because this file loads with the app: a
 * logout must also remove the entries of a feature that was never opened.
 */
const ENTRIES = {
  ...SECURE,
  '@norvZuvido:protocolsList': plainEntry,
  '@norvZuvido:faleConoscoPrefill': plainEntry,
  '@norvZuvido:notifications': plainEntry,
  LOGIN_DITO: plainEntry,
  '@hashConnection': plainEntry,
  '@attendantConnectionData': plainEntry,
  '@customerConnectionData': plainEntry,
  '@customerHasEnteredChat': plainEntry,
};

type EntryName = keyof typeof ENTRIES;

/** A guest can chat too, and the conversation goes on when he logs in. */
const OF_GUESTS: EntryName[] = [
  '@hashConnection',
  '@attendantConnectionData',
  '@customerConnectionData',
  '@customerHasEnteredChat',
];

const entryOf = (name: EntryName, key: string) =>
  (ENTRIES[name] as (key: string) => TokenEntry)(key);
const valueOf = (name: EntryName) => entryOf(name, name);
const GUEST = 'guest';
/** The owner's e-mail, or `GUEST`. Missing for an entry that an older version stored. */
const ownerOf = (name: EntryName) => entryOf(name, `${name}:owner`);

/**
 * The customer's e-mail in lower case, or '' for a guest. Unlike `useCurrentCustomer`, it is known
 * as soon as the app starts.
 */
export const storedCustomer = async () =>
  useCurrentCustomer.getState() || userTokenStore.getOwner();

const currentOwner = async () => (await storedCustomer()) || GUEST;

const enqueueWrite = serialQueue();

const remove = (name: EntryName) =>
  enqueueWrite(async () => {
    await valueOf(name).remove();
    await ownerOf(name).remove();
  });

/**
 * The stored entries of the customer. Each names its owner and reads as missing for anybody else:
 * in a browser, two tabs can have two customers. A logout removes them.
 */
export const customerStore = {
  async get(name: EntryName): Promise<string | null> {
    const owner = await ownerOf(name).get();
    return !owner || owner === (await currentOwner()) ? valueOf(name).get() : null;
  },

  /** Stores nothing when a logout starts before the write. */
  set(name: EntryName, value: string): Promise<void> {
    const isSameCustomer = sameCustomer();
    return enqueueWrite(async () => {
      const owner = await currentOwner();
      if ((await ownerOf(name).get()) !== owner) {
        await valueOf(name).remove();
        await ownerOf(name).set(owner);
      }
      if (isSameCustomer()) await valueOf(name).set(value);
    });
  },

  remove,
};

/** Never rejects: a storage error must fail neither the logout nor the login. */
const forEachEntry = (work: (name: EntryName) => Promise<void>) =>
  Promise.all(
    (Object.keys(ENTRIES) as EntryName[]).map((name) =>
      work(name).catch((error) => sendLog(error, 'Erro ao limpar notificações no logout')),
    ),
  );

onCustomerLeft(() => forEachEntry(remove));

/**
 * Call when `email` logs in. A session can end without a logout (a closed browser tab). Its entries
 * are kept for the same customer, and removed when another one logs in.
 */
export const claimStoredEntries = (email: string) =>
  forEachEntry(async (name) => {
    const owner = await ownerOf(name).get();
    if (owner === customerKey(email)) return;
    // An older version kept its customers' chats after a logout, without their owner.
    if (owner === GUEST && OF_GUESTS.includes(name)) await ownerOf(name).set(customerKey(email));
    else await remove(name);
  });
