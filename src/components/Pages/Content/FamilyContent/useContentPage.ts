import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { isLandingTitle } from './pageRules';
import { handleRequestError } from '@/components/Shared/messages';
import { POLICY_LOOKUP_ERROR } from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import { getSpecificPolicyOrTerm } from '@/services/content/policies';
import { useHome } from '@/stores/useHome';
import { useLoad } from '@/stores/useLoad';
import { usePageContent } from '@/stores/usePageContent';
import { DARK_CONTENT_PAGE_IDS, POLICIES_AND_TERMS_OPTIONS } from '@/utils/constants';

/**
 * Loads the page of a route; `id` is a page id or a policy key. All content screens share one page
 * store, so a screen loads only while it has the focus, and again when it gets the focus back.
 */
export function useContentPage(type: string, id: string) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { pageContentObj: stored, fetchPageContent } = usePageContent();
  const isHomeDark = useHome(({ homeObj }) => homeObj.theme === 'dark');
  const isPolicy = POLICIES_AND_TERMS_OPTIONS.some(({ referenceLink }) => referenceLink === id);
  const [resolved, setResolved] = useState<{ key: string; pageId: string }>();
  const pageId = isPolicy ? resolved?.key === id && resolved.pageId : id;

  async function loadPolicy() {
    const policy = await getSpecificPolicyOrTerm(id);
    if (!policy.pageId || !navigation.isFocused()) return;
    setResolved({ key: id, pageId: policy.pageId });
    await fetchPageContent(type, policy.pageId);
  }

  async function loadPage() {
    if (usePageContent.getState().pageContentObj.id !== id) await fetchPageContent(type, id);
  }

  const { isLoading, reload } = useLoad(
    isFocused && (isPolicy ? loadPolicy : loadPage),
    [type, id],
    {
      onError: () => handleRequestError(POLICY_LOOKUP_ERROR),
    },
  );

  // A late response for another page can replace this one. Only losing the page causes a reload, so
  // a page that fails to load is not requested in a loop.
  // An empty page in place of a policy means that the policy's own reload failed.
  useEffect(
    () =>
      usePageContent.subscribe(({ pageContentObj: now }, { pageContentObj: before }) => {
        if (before.id === pageId && now.id !== pageId && (now.id || !isPolicy)) void reload();
      }),
    [isPolicy, pageId, reload],
  );

  const page = stored.id === pageId ? stored : undefined;
  return {
    page,
    hasFailed: isFocused && !isLoading && !page,
    reload,
    /** Read from the stored page, so that the chips stay while another landing page loads. */
    isLanding: isLandingTitle(stored.title) && (!isPolicy || !!page),
    isDark: isHomeDark && !!page && DARK_CONTENT_PAGE_IDS.includes(id),
  };
}
