import { cleanList, cleanRecord, isRecord, recordsWith, withoutNulls } from './cleanResponse';
import type { ContentRedirect } from './contentRedirect';
import type { FamilyNode } from './families';
import { apiClient } from './http/apiClient';
import { LIMIT } from './http/limits';
import { buildSettings, environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/**
 * One block of the home or of a content page. Its `type` decides the component and which fields are
 * present.
 */
export interface ContentBlock {
  componentId?: string;
  type?: string;
  title?: string;
  subtitle?: string;
  theme?: string;
  redirect?: ContentRedirect;
  /** A list of ids, or a comma-separated string. */
  productsId?: string[] | string;
  /** "horizontal" or "vertical". */
  showcaseType?: string;
  /** The target of a showcase's "see all" link, and the type of an AI showcase. */
  import?: { id?: string; type?: string; typeImport?: string };
  typeImport?: string;
  badgeInfo?: Record<string, string>;
  info?: { badge?: Record<string, string> };
  startTime?: string | null;
  endTime?: string | null;
  hasTimer?: boolean;
  hasSeeAll?: boolean;
  itemsCount?: number;
  contents?: ContentPanel[];
  items?: FamilyNode[];
  /** The target of a content page's banners. */
  anchorId?: string | number;
  image?: string;
  /** The named size of a promotional banner. */
  size?: string;
  content?: ContentPanel;
  showcaseTitle?: string;
  hat?: string;
  text?: string;
  textColor?: string;
  /** HTML, in a content box. */
  description?: string;
  html?: string;
  url?: string;
  products?: ContentPanel[];
  boxes?: ContentPanel[];
}

/** One banner of a hero carousel. */
export interface ContentPanel {
  image?: string;
  redirect?: ContentRedirect;
  /** "double_buttons" renders the first two `buttons` over the image. */
  bannerType?: string;
  buttons?: { text?: string; redirect?: ContentRedirect }[];
}

/** A coupon shown as a picture. */
export interface ExclusiveCoupon {
  image?: string;
  text?: string;
  /** The last valid day: "2030-01-31". */
  validity?: string;
  redirect?: ContentRedirect;
}

/** A loaded document has an id; a failed load gives an empty record. */
export interface ContentDocument {
  id?: string;
  title?: string;
  components?: ContentBlock[];
}

export interface HomeDocument extends ContentDocument {
  /** "dark"; anything else is light. */
  theme?: string;
}

export interface HomeChatSettings {
  chatActive?: boolean;
}

const PAGE_FOLDERS: Record<string, string> = {
  content_page: 'page-contents',
  family_page: 'family-pages',
  product_page: 'product-pages',
};

/** A banner's own `category` or `collection` replaces its link's value even when it is null. */
const KEEP_NULL = ['category', 'collection'];

const read = async <Data extends object>(path: string): Promise<Data> =>
  cleanRecord<Data>((await apiClient.get(`${ADMIN_API}${path}`)).data, KEEP_NULL);

const withBlocks = <Document extends ContentDocument>(document: Document): Document => ({
  ...document,
  components: recordsWith(document.components),
});

export const getHome = (): Promise<HomeDocument> =>
  read<HomeDocument>('/super-app/homes/active').then(withBlocks, () => ({}));

/** The settings of the legacy chat. */
export const getHomeData = (): Promise<HomeChatSettings> =>
  read<HomeChatSettings>(`/home/${buildSettings.CHAT_SETTINGS_ID}`).catch(() => ({}));

/**
 * Returns the JSON body whatever the HTTP status, an empty record when the request fails, and
 * undefined when the body is not a JSON record.
 */
export async function getPageContent(
  type: string,
  id: string,
): Promise<ContentDocument | undefined> {
  const folder = PAGE_FOLDERS[type];
  if (!folder) return {};
  try {
    const { data } = await http.get(`${ADMIN_API}/super-app/${folder}/${pathSegment(id)}`, {
      ...LIMIT,
      validateStatus: () => true,
    });
    return isRecord(data) ? withBlocks<ContentDocument>(withoutNulls(data, KEEP_NULL)) : undefined;
  } catch {
    return {};
  }
}

export async function getPagesContent(): Promise<ContentDocument[]> {
  try {
    const { data } = await http.get(`${ADMIN_API}/super-app/page-contents`, LIMIT);
    return cleanList<ContentDocument>(data, 'id').map(withBlocks);
  } catch {
    return [];
  }
}
