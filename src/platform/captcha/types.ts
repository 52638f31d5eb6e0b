/**
 * Proves to a back end that a person stands behind a request. Each step fails when it takes
 * longer than `timeout` milliseconds.
 */
export interface Captcha {
  /** Gets ready for the site key with which orders are placed. */
  connect(siteKey: string, timeout: number): Promise<void>;
  /** A token for one action, once connected. */
  orderToken(action: string, timeout: number): Promise<string>;
  /** A fresh token for tickets and the chat. */
  formToken(timeout: number): Promise<string>;
}
