import type { ContentRedirect } from '@/services/contentRedirect';
import type { ContentBlock } from '@/services/home';

/** An ISO 8601 text, or milliseconds since 1970. */
type BarDate = string | number | null;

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

export type BarIcon =
  { kind: 'emoji'; value: string } | { kind: 'icon'; name: string } | { kind: 'coupon' };

export interface BarAction {
  label: string;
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

/** A hello bar as the back end sends it. Several fields have an older and a newer name. */
export interface HelloBarBlock extends ContentBlock, Omit<HelloBarItem, 'layout'> {
  layout?: string;
  appearance?: string;
  bgColor?: string;
  textColor?: string;
  bgColorCtaButton?: string;
  textColorCtaButton?: string;
  showBgImage?: boolean;
  bgImageUrl?: string;
  showTextMessage?: boolean;
  textMessage?: string;
  supportText?: string;
  showRedirectButton?: boolean;
  showCtaButton?: boolean;
  redirectButtonText?: string;
  textCtaButton?: string;
  showCouponButton?: boolean;
  coupon?: string;
  couponButtonText?: string;
  hasCoupon?: boolean;
  couponText?: string;
  typeBar?: string;
  showIconEmoji?: boolean;
  iconEmoji?: { type?: string; value?: string };
  showTimer?: boolean;
  endTimer?: BarDate;
  screens?: string[];
  audience?: string;
  startDate?: BarDate;
  endDate?: BarDate;
}
