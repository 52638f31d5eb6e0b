/** Extra config fields of `apiClient` requests. */
declare module 'axios' {
  interface AxiosRequestConfig {
    /** Set by the caller: an expired session fails this request at once instead of being renewed. */
    skipSessionRenewal?: boolean;
    /** How often the request was resent after an app-account sign-in. */
    retries?: { count: number };
    /** The app token that was sent, unless the caller set its own Authorization header. */
    appToken?: string | null;
    /** Set on a customer's request; see `sameCustomer`. */
    isSameCustomer?(): boolean;
  }
}

export {};
