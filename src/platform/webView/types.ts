import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebViewSource =
  | {
      uri: string;
      /** Phone only: the Referer header. A browser sends the app's own origin. */
      referrer?: string;
    }
  | {
      html: string;
      /** Resolves relative URLs. On a phone it is the page's origin, which `onMessage` needs. */
      baseUrl?: string;
      /**
       * Browser only: runs the page outside the sandbox, where it can read the app's storage.
       * Never set it for a page that contains text from a back end.
       */
      shareAppOrigin?: boolean;
    };

export interface WebViewProps {
  source: WebViewSource;
  /** The accessibility label. */
  title: string;
  /**
   * The origins that may be loaded and may send messages, besides an HTML source itself. An entry
   * is a URL (only its origin counts), "https://*.example.com" (that domain and its subdomains) or
   * "https://*" (any HTTPS origin). A `uri` outside the list is not loaded. A browser cannot stop a
   * loaded frame from navigating elsewhere, but drops the messages that it sends from there.
   */
  allowedOrigins: readonly string[];
  /**
   * Receives what the page passes to `window.ReactNativeWebView.postMessage(text)`. In a browser a
   * `uri` page uses `parent.postMessage`, and values other than text arrive as JSON. Without this
   * handler the page has no bridge to the app.
   */
  onMessage?(text: string): void;
  /** Called after loading, also when it failed. */
  onLoadEnd?(): void;
  /** Phone only: called with a URL that the page tried to open outside `allowedOrigins`. */
  onBlockedNavigation?(url: string): void;
  /** Phone only: runs in every page after it has loaded. */
  injectedScript?: string;
  /**
   * Browser only: takes the keyboard focus back after a click in the page. A focused frame receives
   * every key, so Escape would not reach the dialog around it.
   */
  returnFocus?: boolean;
  scrollEnabled?: boolean;
  /** Fills its parent by default. The background is transparent. */
  style?: StyleProp<ViewStyle>;
}

export type WebViewComponent = (props: WebViewProps) => ReactNode;
