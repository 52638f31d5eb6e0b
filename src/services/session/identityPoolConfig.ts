import { buildSettings } from '@/config/environmentConstants';

const { USER_POOL_ID, USER_POOL_CLIENT_ID, USER_POOL_ENDPOINT } = buildSettings;

/** Where the app's own account lives. Without an endpoint it is the region's own. */
export const identityPoolConfig = {
  Auth: {
    Cognito: {
      region: 'us-east-1',
      userPoolId: USER_POOL_ID,
      userPoolClientId: USER_POOL_CLIENT_ID,
      ...(USER_POOL_ENDPOINT && { userPoolEndpoint: USER_POOL_ENDPOINT }),
    },
  },
};
