import { redirectBlock } from '@/contexts/ContentRedirect/redirectBlock';
import type { AppNavigation } from '@/navigation/params';
import type { ContentRedirect } from '@/services/content/contentRedirect';
import { BANNER_TYPES } from '@/utils/constants';

/**
 * Follows a hello bar's link. Unlike other blocks, a bar accepts "norvclub_page", ignores unknown
 * types silently, and reads only the `url` of an external link's record.
 */
export function runHelloBarRedirect(redirect?: ContentRedirect, navigation?: AppNavigation): void {
  const { type: given, value } = redirect ?? {};
  const type = given === 'norvclub_page' ? BANNER_TYPES.NORVCLUB_PAGE : given;
  if (!Object.values(BANNER_TYPES).some((known) => known === type)) return;
  const isExternalRecord = type === BANNER_TYPES.EXTERNAL_LINK && typeof value === 'object';
  void redirectBlock(type, {}, isExternalRecord ? (value?.url ?? '') : value, navigation);
}
