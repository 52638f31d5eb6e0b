import { type ReactNode, useEffect } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { redirectBlock } from '@/contexts/ContentRedirect/redirectBlock';
import type { BackTarget } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import { getSpecificPolicyOrTerm } from '@/services/content/policies';
import { BANNER_TYPES, type POLICIES_AND_TERMS_OPTIONS } from '@/utils/constants';

export type PolicyKey = (typeof POLICIES_AND_TERMS_OPTIONS)[number]['referenceLink'];

export const POLICY_LOOKUP_ERROR = 'Ocorreu um erro ao buscar as informações da página!';

let lastOpenedKey: PolicyKey | undefined;

/**
 * Opens the content page of a policy: on the stack of `navigation` if that has the route, otherwise
 * in the home tab. The page itself resolves the key to a page id.
 */
function handlePoliciesAndTermsNavigation(
  key: PolicyKey,
  navigation?: AppNavigation,
  back?: BackTarget,
): void {
  lastOpenedKey = key;
  void redirectBlock(BANNER_TYPES.CONTENT_PAGE, { back }, key, navigation);
}

/** The page id of the policy opened last. Never rejects. */
async function fetchPolicyOrTermPageId(): Promise<string | undefined> {
  if (!lastOpenedKey) return undefined;
  try {
    return (await getSpecificPolicyOrTerm(lastOpenedKey)).pageId;
  } catch {
    handleRequestError(POLICY_LOOKUP_ERROR);
    return undefined;
  }
}

const operations = { handlePoliciesAndTermsNavigation, fetchPolicyOrTermPageId };

export const usePoliciesAndTerms = () => operations;

/** Forgets the last policy when the offline screen replaces the provider tree. */
export function PoliciesAndTermsProvider({ children }: { children: ReactNode }) {
  useEffect(() => forgetPolicy, []);
  return children;
}

function forgetPolicy(): void {
  lastOpenedKey = undefined;
}
