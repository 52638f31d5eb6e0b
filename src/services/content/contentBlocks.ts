import { badgeInfo } from '../catalogue/badges';
import {
  flag,
  id,
  list,
  mapOf,
  number,
  oneOfTypes,
  orNull,
  type Reader,
  record,
  text,
  type ValueOf,
} from '../http/read';
import { contentRedirect, linkCarrier } from './contentRedirect';
import { familyNode } from './families';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

/** A block with the fields of its type and those of every block. */
const block = <Fields extends Record<string, Reader<unknown>>>(fields: Fields) =>
  record({
    componentId: text,
    /** The target of a content page's banners. */
    anchorId: id,
    ...fields,
  });

const link = { redirect: contentRedirect, ...linkCarrier };
const time = orNull(text);
const titles = { title: text, subtitle: text };
const picture = { image: text, ...titles };

/** One banner of the hero carousel. */
const heroPanel = record({
  image: text,
  ...link,
  /** "double_buttons" renders the first two `buttons` over the image. */
  bannerType: text,
  buttons: list(record({ text, ...link })),
});
export type HeroPanel = ValueOf<typeof heroPanel>;

/** A coupon shown as a picture. */
const exclusiveCoupon = record({
  image: text,
  text,
  /** The last valid day: "2030-01-31". */
  validity: text,
  ...link,
});
export type ExclusiveCoupon = ValueOf<typeof exclusiveCoupon>;

const couponItem = record({
  validity: text,
  icon: text,
  mainText: text,
  secondaryText: text,
  code: text,
  redirect: contentRedirect,
});
export type CouponItem = ValueOf<typeof couponItem>;

const advantage = record({
  /** A base64 SVG data URL. */
  icon: text,
  text,
  /** The last day, in local time: "2025-03-10". Any other format sets no limit. */
  validity: text,
});
export type Advantage = ValueOf<typeof advantage>;

const singleImage = block({ content: record({ image: text, redirect: contentRedirect }) });

const ids = list(text);
const productsId: Reader<string[] | string> = (value, at) =>
  Array.isArray(value) ? ids(value, at) : text(value, at);

const products = {
  title: text,
  /** A list of ids, or a comma-separated string. */
  productsId,
  /** "horizontal" or "vertical". */
  showcaseType: text,
  /** The target of a showcase's "see all" link, and the type of an AI showcase. */
  import: record({ id: text, type: text, typeImport: text }),
};

/** The home makes a countdown from a showcase, so all of them have the same fields. */
const showcase = block({
  ...products,
  subtitle: text,
  redirect: contentRedirect,
  badgeInfo,
  info: record({ badge: badgeInfo }),
  startTime: time,
  endTime: time,
  hasTimer: flag,
  hasSeeAll: flag,
});

/**
 * A hello bar as the back end sends it. Several fields have an older and a newer name, and it may
 * already have the form that the view renders. Dates are texts, or milliseconds since 1970.
 */
const helloBar = block({
  ...titles,
  layout: text,
  dismissible: flag,
  appearance: text,
  tone: text,
  icon: record({ kind: text, name: text, value: text }),
  action: record({ label: text, redirect: contentRedirect, coupon: text }),
  colors: mapOf(text),
  imageUrl: text,
  endsAt: text,
  imageAlt: text,
  redirect: contentRedirect,
  onExpire: text,
  bgColor: text,
  textColor: text,
  bgColorCtaButton: text,
  textColorCtaButton: text,
  showBgImage: flag,
  bgImageUrl: text,
  showTextMessage: flag,
  textMessage: text,
  supportText: text,
  showRedirectButton: flag,
  showCtaButton: flag,
  redirectButtonText: text,
  textCtaButton: text,
  showCouponButton: flag,
  coupon: text,
  couponButtonText: text,
  hasCoupon: flag,
  couponText: text,
  typeBar: text,
  showIconEmoji: flag,
  iconEmoji: record({ type: text, value: text }),
  showTimer: flag,
  hasTimer: flag,
  endTimer: id,
  endTime: id,
  screens: list(text),
  audience: text,
  startDate: id,
  endDate: id,
});

/** One block of the home or of a content page. Its `type` decides the component. */
export const contentBlock = oneOfTypes({
  [BLOCK.SHOWCASE_COUNTDOWN]: showcase,
  [BLOCK.HEADER]: block({ ...picture, hat: text }),
  [BLOCK.BANNER]: block({ image: text, redirect: contentRedirect }),
  [BLOCK.CONTENT]: block({
    contents: list(
      record({
        image: text,
        hat: text,
        title: text,
        description: text,
        /** Exactly "left" puts the picture before the text. */
        image_direction: text,
      }),
    ),
  }),
  [BLOCK.CATEGORY_DIVIDER]: block({ ...picture, textColor: text }),
  [BLOCK.LONG_VIDEO]: block({ url: text, title: text }),
  [BLOCK.DOUBLE_TEXT_BOX]: block({
    boxes: list(record({ image: text, title: text, description: text })),
  }),
  [BLOCK.PRODUCTS_TRAIL]: block({
    products: list(record({ ...picture, redirect: contentRedirect })),
  }),
  [BLOCK.TEXT_BOX_DESCRIPTION]: block({ image: text, text }),
  [BLOCK.TEXT_BOX_CENTRALIZED]: block({ image: text, title: text, text }),
  [BLOCK.SHOWCASE]: showcase,
  [BLOCK.HOME_HEADER]: block({ contents: list(heroPanel) }),
  [BLOCK.EXPLORE_CATEGORY]: block({}),
  [BLOCK.FAMILY_TRAIL]: block({}),
  [BLOCK.FAMILY_CAROUSEL]: block({ title: text, items: list(familyNode) }),
  [BLOCK.IMAGE_P]: singleImage,
  [BLOCK.IMAGE_M]: singleImage,
  [BLOCK.COMPARATIVE_SHOWCASE]: block({
    showcaseTitle: text,
    contents: list(record({ ...picture, hat: text, redirect: contentRedirect })),
  }),
  [BLOCK.COUNTDOWN]: block({
    ...picture,
    startTime: time,
    endTime: time,
    redirect: contentRedirect,
  }),
  [BLOCK.HTML_TEXT]: block({ title: text, html: text }),
  [BLOCK.COUPONS]: block({ ...titles, items: list(couponItem) }),
  [BLOCK.AI_SUGGESTIONS]: block({ ...products, typeImport: text, itemsCount: number }),
  [BLOCK.NAVIGATION_HISTORY]: block({ title: text, itemsCount: number }),
  [BLOCK.CARD]: block({
    items: list(record({ imageUrl: text, tag: text, title: text, description: text })),
  }),
  /** `description` is HTML. */
  [BLOCK.BOX]: block({ image: text, title: text, description: text }),
  [BLOCK.HELLO_BAR]: helloBar,
  [BLOCK.VIDEO_CAROUSEL]: block({ title: text }),
  /** `size` names the banner's aspect ratio. */
  [BLOCK.PROMOTIONAL_BANNER]: block({ image: text, title: text, size: text, ...link }),
  [BLOCK.EXCLUSIVE_COUPONS]: block({
    title: text,
    startDate: id,
    endDate: id,
    items: list(exclusiveCoupon),
  }),
  [BLOCK.ADVANTAGE_CARD]: block({ items: list(advantage) }),
  [BLOCK.INFO_BANNER]: block({ image: text, title: text }),
  [BLOCK.TIMED_SHOWCASE]: showcase,
  [BLOCK.SOCIAL_PROOF]: block({ title: text, itemsCount: number }),
});

export type ContentBlock = ValueOf<typeof contentBlock>;
export type BlockType = ContentBlock['type'];
export type BlockOf<Type extends BlockType> = Extract<ContentBlock, { type: Type }>;
