import { environmentConstants } from './environmentConstants';

/** How the links begin that the app takes up. */
export const linkPrefixes = ['direzadid://direzadid', environmentConstants.ADMIN_API];
