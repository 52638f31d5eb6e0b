import type { TextStyle } from 'react-native';

export type HtmlStyles = Readonly<Record<string, TextStyle>>;

/** Keep the style objects constant: a new one parses the HTML again. */
export interface HtmlProps {
  html?: string | null;
  /** The text style that every element inherits. */
  baseStyle?: TextStyle;
  /** By tag name, applied over the defaults. `body` styles the whole content. */
  tagStyles?: HtmlStyles;
  /** By class name, applied over the tag styles. Inline `style` attributes are applied last. */
  classStyles?: HtmlStyles;
  /** Ignores text and background colours in `style` attributes, for dark pages. */
  ignoreInlineColors?: boolean;
  /** Receives only http, https, mailto and tel links. By default they open outside the app. */
  onLinkPress?(url: string): void;
}
