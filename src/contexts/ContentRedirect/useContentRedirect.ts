import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { redirectBlock } from './redirectBlock';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import type { FamilyNode } from '@/services/content/families';
import type { ContentRedirect } from '@/services/content/contentRedirect';
import { printError } from '@/utils/printError';

/** Press handlers for the links of content blocks, bound to the current screen's navigator. */
export function useContentRedirect() {
  const navigation = useNavigation<AppNavigation>();
  return useMemo(() => {
    /** Does nothing for a link with a missing or unknown type. */
    function follow(redirect?: ContentRedirect, banner: object = {}): void {
      if (!redirect?.type) return;
      try {
        void redirectBlock(redirect.type, banner, redirect.value, navigation);
      } catch (error) {
        printError('Failed to follow the link:', error);
      }
    }

    /** Follows the family's link or, without one, opens the family's page. */
    function handleFamilyRedirection({ redirect, children, header_image }: FamilyNode): void {
      if (redirect) follow(redirect);
      else
        pushOnce(navigation, 'familyAbout', {
          information: children ?? [],
          imageHeader: header_image,
        });
    }

    return { follow, handleFamilyRedirection };
  }, [navigation]);
}
