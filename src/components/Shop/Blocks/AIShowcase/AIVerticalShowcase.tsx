/*
 * Renders one horizontal row of narrow product cards from one of two sources. With a typeImport
 * the products come from the AI hook; without one they are loaded from the ids in the browsing
 * history. Both sources are reduced to the same pair, a product list and a loading flag, which
 * decides between skeleton, cards and nothing.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockPlaceholder } from '../BlockPlaceholder';
import { FamilyTitle } from '../FamilyTitle';
import { NARROW_CARD_WIDTH, ProductCardItem } from './cards';
import {
  AI_TITLE,
  type AIShowcaseProps,
  DEFAULT_COUNT,
  MAX_VIEWED_IDS,
  useAIShowcaseProducts,
} from './useAIShowcaseProducts';
import { SideScroll } from '@/components/Shared/SideScroll';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { fetchLastViewedProducts } from '@/services/ai/aiShowcase';
import { useHome } from '@/stores/useHome';
import { useLoad } from '@/stores/useLoad';
import { lengths } from '@/theme/sizes';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';
import { trimmedId } from '@/utils/productIds';

/** A row of narrow cards: AI recommendations with a `typeImport`, otherwise the last-viewed row. */
export const AIVerticalShowcase = memo(function AIVerticalShowcase(props: AIShowcaseProps) {
  const isAI = Boolean(props.typeImport);
  // A theme passed by the parent wins over the theme of the home content.
  const theme = useHome(({ homeObj }) => props.theme ?? homeObj.theme);
  const historyBlock = useHome(({ homeObj }) =>
    homeObj.components?.find((block) => block.type === BLOCK.NAVIGATION_HISTORY),
  );
  // An empty title falls through as well. The history block's title is used only for the
  // last-viewed row.
  const title = props.title || (isAI ? AI_TITLE : historyBlock?.title || 'Continue de onde parou');
  // A count of 0 counts as not set. The history block's count applies to the AI row too.
  const count = props.itemsCount || historyBlock?.itemsCount || DEFAULT_COUNT;

  // Both hooks are called on every render, as React requires; the flags make sure that only the
  // source in use loads.
  const ai = useAIShowcaseProducts({ ...props, itemsCount: count, enabled: isAI });
  const viewed = useLastViewedProducts(count, !isAI);
  const products = isAI ? ai.products : (viewed.data ?? []);
  const isLoading = isAI ? ai.isLoading && !ai.hasLoadedOnce : viewed.isLoading;
  // An AI row without source products disappears even if the hook still holds products from an
  // earlier load.
  if ((isAI && !ai.hasSourceData) || !(isLoading || products.length)) return null;

  return (
    <View style={styles.block}>
      <FamilyTitle theme={theme}>{title}</FamilyTitle>
      {isLoading ? (
        <AIVerticalShowcaseSkeleton theme={theme} />
      ) : (
        <SideScroll label={title} gap={GAP} inset={16} style={styles.row}>
          {products.map((product) => (
            <ProductCardItem key={product.productId} product={product} theme={theme} />
          ))}
        </SideScroll>
      )}
    </View>
  );
});

function useLastViewedProducts(count: number, enabled: boolean) {
  const historyList = useHistory((state) => state.historyList);
  // Blank ids are dropped before the cut, so they don't use up any of the 20 places.
  const ids = historyList
    .map(({ productId }) => trimmedId(productId))
    .filter(Boolean)
    .slice(0, MAX_VIEWED_IDS);
  const load = () => fetchLastViewedProducts(ids, count);
  // Without ids, false is passed instead of a loader. The ids array is new on each render, so the
  // dependencies name historyList, from which it is derived.
  return useLoad(enabled && ids.length > 0 && load, [historyList, count]);
}

/** About as high as the cards, so that the blocks below move little when they arrive. */
const AIVerticalShowcaseSkeleton = ({ theme }: { theme?: string }) => (
  <View style={[styles.row, styles.skeleton]}>
    {[0, 1, 2].map((at) => (
      <BlockPlaceholder
        key={at}
        width={NARROW_CARD_WIDTH}
        height={lengths[380]}
        radius={16}
        theme={theme}
      />
    ))}
  </View>
);

/**
 * Must stand above the styles, which read it as the module loads. The components above read it
 * only when they render.
 */
const GAP = 12;

const styles = StyleSheet.create({
  block: { marginTop: 16 },
  row: { paddingTop: 12, paddingBottom: 8 },
  skeleton: { flexDirection: 'row', gap: GAP, overflow: 'hidden', paddingLeft: 16 },
});
