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
  /** The picture at the top of the family's own page. */
  header_image?: string;
}

/** Where the tree is read, by `useFetch`: only the children of its first node are shown. */
export const FAMILIES_ADDRESS = `${environmentConstants.ADMIN_API}/super-app/families`;
