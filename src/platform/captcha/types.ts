/** Each call rejects after `timeout` milliseconds. */
export interface Captcha {
  /** The site key of this system. Order tokens are valid only together with it. */
  orderKey: string;
  /** Initializes the client for orders. */
  connect(timeout: number): Promise<void>;
  /** A token for one action, once connected. */
  orderToken(action: string, timeout: number): Promise<string>;
  /** A fresh token for tickets and the chat. */
  formToken(timeout: number): Promise<string>;
}
