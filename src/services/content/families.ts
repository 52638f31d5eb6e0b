import { lazy, list, type Reader, record, type RecordOf, text } from '../http/read';
import { contentRedirect } from './contentRedirect';
import { environmentConstants } from '@/config/environmentConstants';

const fields = {
  id: text,
  name: text,
  description: text,
  image: text,
  /** Followed instead of opening the family's own page. */
  redirect: contentRedirect,
  /** The header image of the family's page. */
  header_image: text,
};

/** A node of the tree of notebook families. */
export interface FamilyNode extends RecordOf<typeof fields> {
  children?: FamilyNode[];
}
export const familyNode: Reader<FamilyNode> = record({
  ...fields,
  children: list(lazy(() => familyNode)),
});

/** The tree, for `useFetch`. Only the children of its first node are shown. */
export const familyTree = list(familyNode);
export const FAMILIES_ADDRESS = `${environmentConstants.ADMIN_API}/super-app/families`;
