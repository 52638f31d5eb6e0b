import type { BlockOf } from '@/services/content/contentBlocks';
import type { ContentRedirect } from '@/services/content/contentRedirect';

export interface HelloBarPalette {
  background: string;
  title: string;
  subtitle: string;
  actionBackground: string;
  actionLabel: string;
  close: string;
  timerBox: string;
  border?: string;
}

export interface BarIcon {
  /** "icon" shows the glyph `name`, "coupon" a ticket, and anything else the emoji `value`. */
  kind?: string;
  name?: string;
  value?: string;
}

export interface BarAction {
  label?: string;
  redirect?: ContentRedirect;
  coupon?: string;
}

/** The normalised bar that the view renders. The back end may also send a bar in this form. */
export interface HelloBarItem {
  type?: string;
  componentId?: string;
  layout: 'message' | 'countdown' | 'banner';
  dismissible?: boolean;
  tone?: string;
  icon?: BarIcon;
  title?: string;
  subtitle?: string;
  action?: BarAction;
  colors?: Partial<HelloBarPalette>;
  /** The picture of a banner, or the background of the other layouts. */
  imageUrl?: string;
  endsAt?: string;
  imageAlt?: string;
  redirect?: ContentRedirect;
  /** "hide" dismisses a countdown when it ends. */
  onExpire?: string;
}

/** A hello bar as the back end sends it. */
export type HelloBarBlock = Partial<BlockOf<'hello_bar'>>;
