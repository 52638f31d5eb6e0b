import { StyleSheet, View } from 'react-native';
import { normalizeBadge } from '../ProductCard/normalizeBadge';
import { useShowcaseProducts } from './useShowcaseProducts';
import { Shimmer } from '@/components/Shared/Shimmer';
import type { BlockOf } from '@/services/content/contentBlocks';
import { useLoad } from '@/stores/useLoad';
import { lengths } from '@/theme/sizes';
import { printError } from '@/utils/printError';

let cards: typeof import('../ShoppWindow') | undefined;
// The cards' code is large and appears below the fold, so it stays out of the first load.
const loadCards = async () => (cards = await import('../ShoppWindow'));

interface Props {
  block: BlockOf<'showcase'>;
  theme: string;
  border?: boolean;
  /** On a landing page. */
  isLP?: boolean;
}

/**
 * A showcase block. It shows a placeholder while its products load, and only its title if there are
 * none.
 */
export function Showcase({ block, theme, border = true, isLP }: Props) {
  const { productsId = '', showcaseType, title, badgeInfo, import: all } = block;
  // ShoppWindow takes the same products from the cache.
  const { ids, isLoading } = useShowcaseProducts(productsId);
  const { data = cards, error } = useLoad(!cards && loadCards, [], {
    onError: (failure) => printError('Could not load a block:', failure),
  });

  if (error) return null;
  if (isLoading || !data) {
    return <ShowcasePlaceholder count={ids.length} isGrid={showcaseType === 'vertical'} />;
  }
  return (
    <data.ShoppWindow
      productsId={productsId}
      showcaseType={showcaseType}
      title={title}
      badge={normalizeBadge(badgeInfo)}
      redirect={all?.id && all.type ? { id: all.id, type: all.type } : null}
      theme={theme}
      border={border}
      isLP={isLP}
    />
  );
}

/** A placeholder of about the height of the cards. */
const ShowcasePlaceholder = ({ count, isGrid }: { count: number; isGrid: boolean }) => (
  <View style={styles.block}>
    <Shimmer width="46%" height={lengths[20]} />
    <View style={styles.cards}>
      {Array.from({ length: count }, (_, at) => (
        <Shimmer
          key={at}
          width={isGrid ? '48%' : '100%'}
          height={lengths[isGrid ? GRID_CARD : WIDE_CARD]}
          radius={12}
        />
      ))}
    </View>
  </View>
);

const GRID_CARD = 540;
const WIDE_CARD = 300;

const styles = StyleSheet.create({
  block: { gap: 12, marginVertical: 8, marginHorizontal: 8 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
