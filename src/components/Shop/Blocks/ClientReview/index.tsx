/*
 * Loads the store's reviews and shows the first few in a side-scrolling row under a title, with
 * placeholder cards in their place during the load. The card width is worked out here once and
 * passed to the real cards and the skeleton alike.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BlockTitle } from '../BlockTitle';
import { ClientReviewsSkeleton, ReviewCard, SPACING } from './ReviewCard';
import { SideScroll } from '@/components/Shared/SideScroll';
import { getStoreReviews } from '@/services/ai/storeReviews';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

interface Props {
  item: { title?: string; itemsCount?: number };
  theme?: string;
}

/** Customers' reviews of the store. The block disappears when there are none or the load fails. */
export function ClientReview({ item: { title, itemsCount = 6 }, theme }: Props) {
  const { width } = useWindowDimensions();
  const { data = [], isLoading } = useLoad(getStoreReviews, [], {
    onError: (error) => printError('Error fetching store_reviews:', error),
  });
  const reviews = data.slice(0, itemsCount);
  // Waits for the load to end, since the list is also empty before the first answer and the
  // skeleton would never show.
  if (!isLoading && !reviews.length) return null;
  // A single review fills the window less a margin on each side. Several are narrower, 390 / 1.3 =
  // 300 in a window 390 wide, so that part of the next card shows. During a first load the count
  // is 0, which gives the narrower width.
  const cardWidth = reviews.length === 1 ? width - 2 * SPACING : width / 1.3;
  return (
    <View>
      <BlockTitle title={title} theme={theme} style={styles.title} />
      {isLoading ? (
        <ClientReviewsSkeleton cardWidth={cardWidth} theme={theme} />
      ) : (
        <SideScroll
          label={title || 'Avaliações da loja'}
          gap={SPACING}
          inset={SPACING}
          style={styles.list}
        >
          {reviews.map((review, at) => (
            <ReviewCard key={at} review={review} width={cardWidth} theme={theme} />
          ))}
        </SideScroll>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: SPACING, paddingHorizontal: SPACING },
  list: { paddingVertical: SPACING },
});
