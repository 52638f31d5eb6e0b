/** What a request of `apiClient` may carry beside the client's own settings. */
declare module 'axios' {
  interface AxiosRequestConfig {
    /** Set by the caller: an expired session fails this request at once instead of being renewed. */
    skipSessionRenewal?: boolean;
    /** How often the request went out again after the app account's new sign-in. */
    retries?: { count: number };
    /** The app token that this request left with, unless the caller brought its own. */
    appToken?: string | null;
    /** The session of the customer for whom the request was made; see `currentSessionId`. */
    sessionId?: number;
  }
}

export {};
