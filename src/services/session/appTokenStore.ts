import { tokenEntry } from './tokenEntry';

const entry = tokenEntry('@norvZuvido:auth');

/** The app account's token, which every call of `apiClient` carries as its bearer. */
export const appTokenStore = {
  getAuthToken: entry.get,
  saveAuthToken: entry.set,
  removeAuthToken: entry.remove,
};
