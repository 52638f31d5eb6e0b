import { buildSettings } from '@/config/environmentConstants';

const { USER_POOL_ID, USER_POOL_CLIENT_ID, USER_POOL_ENDPOINT } = buildSettings;
const [region] = USER_POOL_ID.split('_');

/** The user pool in which the app's own account lives. */
export const identityPoolConfig = {
  userPoolClientId: USER_POOL_CLIENT_ID,
  endpoint: USER_POOL_ENDPOINT || `https://cognito-idp.${region}.amazonaws.com/`,
};
