import type { LinkingOptions } from '@react-navigation/native';
import { linkingConfig } from './linkingConfig';
import type { RootParams } from './params';
import { readLink } from './readLink';

/** Links from outside: shared products and carts. */
export const linking = {
  ...linkingConfig,
  getStateFromPath: readLink,
} as unknown as LinkingOptions<RootParams>;
