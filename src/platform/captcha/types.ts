/** Each call rejects after `timeout` milliseconds. */
export interface Captcha {
  /** Initializes the client with the site key for orders. */
  connect(siteKey: string, timeout: number): Promise<void>;
  /** A token for one action, once connected. */
  orderToken(action: string, timeout: number): Promise<string>;
  /** A fresh token for tickets and the chat. */
  formToken(timeout: number): Promise<string>;
}
