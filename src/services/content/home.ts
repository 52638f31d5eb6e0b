import { apiClient } from '../http/apiClient';
import { LIMIT } from '../http/limits';
import { flag, list, read, record, text, type ValueOf } from '../http/read';
import { contentBlock } from './contentBlocks';
import { buildSettings, environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

const { ADMIN_API } = environmentConstants;

/** The home or a content page. A loaded document has an id; a failed load gives an empty record. */
const contentDocument = record({
  id: text,
  title: text,
  /** "dark" for a dark home; anything else is light. */
  theme: text,
  components: list(contentBlock),
});
export type ContentDocument = ValueOf<typeof contentDocument>;

const chatSettings = record({ chatActive: flag });

const pageEntry = record({ id: text, title: text }, 'id');
export type PageEntry = ValueOf<typeof pageEntry>;

const PAGE_FOLDERS: Record<string, string> = {
  content_page: 'page-contents',
  family_page: 'family-pages',
  product_page: 'product-pages',
};

export async function getHome(): Promise<ContentDocument> {
  try {
    const { data } = await apiClient.get(`${ADMIN_API}/super-app/homes/active`);
    return read(contentDocument, data);
  } catch {
    return {};
  }
}

/** The settings of the legacy chat. */
export async function getHomeData(): Promise<ValueOf<typeof chatSettings>> {
  try {
    const { data } = await apiClient.get(`${ADMIN_API}/home/${buildSettings.CHAT_SETTINGS_ID}`);
    return read(chatSettings, data);
  } catch {
    return {};
  }
}

/**
 * Returns the page whatever the HTTP status, an empty record when the request fails, and undefined
 * when the body is not a JSON record.
 */
export async function getPageContent(
  type: string,
  id: string,
): Promise<ContentDocument | undefined> {
  // The type can come from the browser's address, such as "__proto__".
  const folder = Object.hasOwn(PAGE_FOLDERS, type) && PAGE_FOLDERS[type];
  if (!folder) return {};
  try {
    const { data } = await http.get(`${ADMIN_API}/super-app/${folder}/${pathSegment(id)}`, {
      ...LIMIT,
      validateStatus: () => true,
    });
    return contentDocument(data, '');
  } catch {
    return {};
  }
}

/** The ids and titles of all content pages. */
export async function getPagesContent(): Promise<PageEntry[]> {
  try {
    const { data } = await http.get(`${ADMIN_API}/super-app/page-contents`, LIMIT);
    return read(list(pageEntry), data);
  } catch {
    return [];
  }
}
