import type { LinkingOptions } from '@react-navigation/native';
import { linkingConfig } from './linkingConfig';
import { readLink } from './readLink';
import type { RootParams } from '@/navigation/params';

/** Links from outside: shared products and carts. */
export const linking = {
  ...linkingConfig,
  getStateFromPath: readLink,
} as unknown as LinkingOptions<RootParams>;
