/*
 * Turns a route into a scrolling list of blocks. The route's type and id go to the page loader,
 * the loaded components are filtered for this visitor, and the resulting blocks feed both the list
 * and the collection search. Search results and the scroll function reach the blocks through a
 * context, not through props. The landing menu changes the route's params in place, so this one
 * screen instance can show several pages in turn.
 */
import { useCallback, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageBlocks, PageContext } from './pageBlocks';
import { anchorIndex, visibleBlocks } from './pageRules';
import { LandingFilter } from './parts/LandingFilter';
import { MenuLP } from './parts/MenuLP';
import { useContentPage } from './useContentPage';
import { useLandingSearch } from './useLandingSearch';
import { EmptyPage } from '@/components/Shared/EmptyPage';
import { Loader } from '@/components/Shared/Loader';
import { LongList, type LongListHandle } from '@/components/Shared/LongList';
import { ReloadButton } from '@/components/Shared/RetryButton';
import { BlockRow } from '@/components/Shop/Blocks/BlockRow';
import { useLogin } from '@/contexts/Login/loginSession';
import type { ScreenProps } from '@/navigation/params';
import type { BlockOf, ContentBlock } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { BANNER_TYPES } from '@/utils/constants';

/** Shows a content, family, product, landing or policy page as a list of blocks. */
export function FamilyContent({ navigation, route }: ScreenProps<'familyContent'>) {
  const { type } = route.params;
  // The loader compares ids with ===, so a numeric param would never match a page whose id is a
  // string.
  const id = String(route.params.id);
  const { page, hasFailed, reload, isLanding, isDark } = useContentPage(type, id);
  const theme = isDark ? 'dark' : 'light';
  const isLoggedIn = useLogin(({ userToken }) => !!userToken);
  const components = page?.components;
  // The same array is kept until the components or the login change, which keeps the memoised
  // context value below stable too.
  const blocks = useMemo(() => visibleBlocks(components, isLoggedIn), [components, isLoggedIn]);
  const landing = useLandingSearch(blocks);
  const { filteredProducts } = landing;
  const list = useRef<LongListHandle>(null);

  // Memoised because a new object would render every block that reads the context again.
  const pageState = useMemo(() => {
    function scrollToAnchor(banner: BlockOf<'banner'>) {
      const index = anchorIndex(blocks, banner);
      // A banner without a matching anchor gives -1, and pressing it then does nothing.
      if (index >= 0) list.current?.scrollToIndex({ index });
    }
    return { isLanding, filteredProducts, scrollToAnchor };
  }, [blocks, isLanding, filteredProducts]);

  const renderItem = useCallback(
    ({ item }: { item: ContentBlock }) => (
      <BlockRow table={pageBlocks} section="Content" block={item} theme={theme} />
    ),
    [theme],
  );

  // The screen stays mounted when its params change, so the search state would survive. Without
  // the reset, products found on the old page would fill the showcases of the new one.
  function openSibling(pageId: string) {
    navigation.setParams({ type: BANNER_TYPES.CONTENT_PAGE, id: pageId });
    landing.reset();
  }

  if (hasFailed) {
    return (
      <View style={[styles.page, styles.failure]}>
        <EmptyPage icon="alert-circle-outline" text="Não foi possível carregar esta página" />
        <ReloadButton onPress={reload} />
      </View>
    );
  }

  // While a sibling landing page loads, `page` is undefined but `isLanding` still holds. The list
  // then stays mounted with its chips and shows the loader as its empty state. Other pages get the
  // loader alone.
  return (
    <View style={[styles.page, isDark && styles.dark]}>
      {isLanding && <LandingFilter pageId={page?.id ?? id} landing={landing} />}
      {page || isLanding ? (
        <PageContext value={pageState}>
          <LongList
            ref={list}
            data={blocks}
            keyExtractor={keyOf}
            renderItem={renderItem}
            ListHeaderComponent={<MenuLP id={id} isDark={isDark} onSelect={openSibling} />}
            ListEmptyComponent={page ? NO_CONTENT : Loader}
            contentContainerStyle={styles.content}
          />
        </PageContext>
      ) : (
        <Loader />
      )}
    </View>
  );
}

const NO_CONTENT = (
  <EmptyPage centered icon="note-text-outline" text="Esta página ainda não tem conteúdo" />
);

/**
 * Types can repeat on a page, so the position makes the key unique: banners at 0 and 2 become
 * "banner-0" and "banner-2".
 */
const keyOf = ({ type }: ContentBlock, at: number) => `${type}-${at}`;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.backgroundHome },
  dark: { backgroundColor: colors.backgroundHomeDark },
  failure: { alignItems: 'center', justifyContent: 'center' },
  content: { flexGrow: 1, paddingBottom: 32 },
});
