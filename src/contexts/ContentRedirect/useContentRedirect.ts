import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { redirectBlock } from './redirectBlock';
import type { AppNavigation } from '@/navigation/params';
import type { FamilyNode } from '@/services/families';
import type { ContentRedirect } from '@/services/home';
import { printError } from '@/utils/printError';

/** What a tap on a block's picture, card or button does on the screen that draws it. */
export function useContentRedirect() {
  const navigation = useNavigation<AppNavigation>();
  return useMemo(() => {
    /** A link without a type leads nowhere, and neither does one of a kind yet to be invented. */
    function follow(redirect?: ContentRedirect, banner: object = {}): void {
      if (!redirect?.type) return;
      try {
        void redirectBlock(redirect.type, banner, redirect.value, navigation);
      } catch (error) {
        printError('Failed to follow the link:', error);
      }
    }

    /** Follows a family's own link, or opens the page about it. */
    function handleFamilyRedirection({ redirect, children, header_image }: FamilyNode): void {
      if (redirect) follow(redirect);
      else
        navigation.push('familyAbout', { information: children ?? [], imageHeader: header_image });
    }

    return { follow, handleFamilyRedirection };
  }, [navigation]);
}
