import { tokenEntry } from './tokenEntry';

const entry = tokenEntry('@norvZuvido:auth');

/** The app account's token, the bearer of every `apiClient` request. */
export const appTokenStore = {
  getAuthToken: entry.get,
  saveAuthToken: entry.set,
  removeAuthToken: entry.remove,
};
