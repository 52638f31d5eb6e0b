import { environmentConstants } from './environmentConstants';

/** The prefixes of the deep links that the app handles. */
export const linkPrefixes = ['direzadid://direzadid', environmentConstants.ADMIN_API];
