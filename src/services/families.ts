import type { ContentRedirect } from './home';
import { environmentConstants } from '@/config/environmentConstants';

/** A node of the tree of notebook families. */
export interface FamilyNode {
  id?: string;
  name?: string;
  description?: string;
  image?: string;
  /** Followed instead of opening the family's own page. */
  redirect?: ContentRedirect;
  children?: FamilyNode[];
  /** The header image of the family's page. */
  header_image?: string;
}

/** The URL of the tree, for `useFetch`. Only the children of its first node are shown. */
export const FAMILIES_ADDRESS = `${environmentConstants.ADMIN_API}/super-app/families`;
