import { asksForTimer, DEFAULT_BAR_ID } from './helloBarRules';
import type { BarAction, BarIcon, HelloBarBlock, HelloBarItem } from './helloBarTypes';
import { findTone } from './palettes';
import type { ContentRedirect } from '@/services/content/contentRedirect';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';

const LINKS_WITHOUT_VALUE = ['norv_club', 'norvclub_page', 'brand_content'];

/** The first non-empty text, trimmed. */
const firstText = (...texts: unknown[]) => String(texts.find(Boolean) ?? '').trim();

export function normalizeHelloBar(block: HelloBarBlock, defaultTone = 'dark'): HelloBarItem {
  const { layout } = block;
  const tone = findTone(block.appearance || block.tone);
  if (layout === 'banner') return block as HelloBarItem;
  if (layout === 'message' || layout === 'countdown') {
    const colors = { ...colorsOf(block), ...block.colors };
    return {
      ...block,
      layout,
      tone: tone ?? (block.tone || 'dark'),
      colors: Object.keys(colors).length ? colors : undefined,
      imageUrl: imageOf(block, firstText(block.imageUrl)),
    };
  }

  const redirect = usable(block.redirect);
  const title = block.showTextMessage === false ? '' : firstText(block.textMessage, block.title);
  const support = firstText(block.supportText, block.subtitle);
  const subtitle = support && support !== title ? support : undefined;
  const action = actionOf(block, redirect);
  const common = {
    type: block.type || PAGE_CONTENT_ENUM.HELLO_BAR,
    componentId: block.componentId || DEFAULT_BAR_ID,
    dismissible: block.dismissible !== false,
    imageUrl: imageOf(block),
  };
  const worded = {
    ...common,
    tone: tone ?? defaultTone,
    title,
    subtitle,
    action,
    colors: colorsOf(block),
  };

  // `toJSON` gives null for an invalid date.
  const endsAt = new Date(block.endTimer || block.endTime || block.endDate || NaN).toJSON();
  if (asksForTimer(block) && endsAt) return { ...worded, layout: 'countdown', endsAt };

  const message = { ...worded, layout: 'message', icon: iconOf(block) } as const;
  if (!common.imageUrl || hasHelloBarContent(message)) return message;
  return { ...common, layout: 'banner', imageAlt: 'Banner promocional', redirect };
}

export function hasHelloBarContent(item: HelloBarItem): boolean {
  if (item.layout === 'banner') return Boolean(item.imageUrl);
  if (item.layout === 'countdown') return Boolean(item.endsAt);
  return Boolean(item.title || item.subtitle || item.icon || item.action?.label);
}

function usable(redirect?: ContentRedirect): ContentRedirect | undefined {
  if (!redirect?.type) return undefined;
  const hasValue = (redirect.value ?? '') !== '';
  return hasValue || LINKS_WITHOUT_VALUE.includes(redirect.type) ? redirect : undefined;
}

function actionOf(block: HelloBarBlock, redirect?: ContentRedirect): BarAction | undefined {
  const asksForLink = block.showRedirectButton || block.showCtaButton;
  const linkLabel = firstText(block.redirectButtonText, block.textCtaButton) || 'Eu quero';
  if (asksForLink && redirect) return { label: linkLabel, redirect };
  if (block.showCouponButton) {
    return {
      label: firstText(block.couponButtonText, block.textCtaButton, block.couponText) || 'Resgatar',
      coupon: firstText(block.coupon) || undefined,
    };
  }
  const code = block.hasCoupon || block.typeBar === 'coupon' ? firstText(block.couponText) : '';
  if (code) return redirect ? { label: code, redirect } : { label: code, coupon: code };
  return asksForLink ? { label: linkLabel } : undefined;
}

function iconOf({ showIconEmoji, iconEmoji, hasCoupon }: HelloBarBlock): BarIcon | undefined {
  const value = showIconEmoji ? firstText(iconEmoji?.value) : '';
  if (!value) return hasCoupon ? { kind: 'coupon' } : undefined;
  return ['icon', ''].includes(firstText(iconEmoji?.type).toLowerCase())
    ? { kind: 'icon', name: value.toLowerCase().replaceAll('_', '-') }
    : { kind: 'emoji', value };
}

const imageOf = ({ showBgImage, bgImageUrl }: HelloBarBlock, own = '') =>
  (showBgImage !== false && (own || firstText(bgImageUrl))) || undefined;

const colorsOf = ({ bgColor, textColor, bgColorCtaButton, textColorCtaButton }: HelloBarBlock) => ({
  ...(bgColor && { background: bgColor }),
  ...(textColor && { title: textColor, subtitle: textColor, close: textColor }),
  ...(bgColorCtaButton && { actionBackground: bgColorCtaButton }),
  ...(textColorCtaButton && { actionLabel: textColorCtaButton }),
});
