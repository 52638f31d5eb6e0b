import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/Shared/Loader';
import { ReloadButton } from '@/components/Shared/RetryButton';
import { AllSeen } from '@/components/Shop/Listing/AllSeen';
import { ScrollTopButton } from '@/components/Shop/Listing/ScrollTopButton';
import type { SearchStore } from '@/contexts/SearchList/searchStore';
import { colors } from '@/theme/colors';

interface Props extends Pick<
  SearchStore,
  | 'foundResults'
  | 'totalProductsSearch'
  | 'isLoadingMore'
  | 'noMoreData'
  | 'hasFailed'
  | 'handleFetchMore'
> {
  toTop(): void;
}

/** The scroll-to-top button shows only for more cards than this. */
const SHORT_LIST_LENGTH = 3;

/** The list's footer: a loader, a retry button or the closing line. */
export function ResultsEnd({ foundResults, totalProductsSearch, toTop, ...search }: Props) {
  if (!search.noMoreData || search.isLoadingMore) {
    return (
      <View style={styles.more}>
        {search.isLoadingMore && <Loader />}
        {search.hasFailed && <ReloadButton onPress={search.handleFetchMore} />}
      </View>
    );
  }
  return (
    <View style={styles.end}>
      <AllSeen total={totalProductsSearch} style={styles.line} />
      {foundResults.length > SHORT_LIST_LENGTH && (
        <ScrollTopButton size={48} style={styles.toTop} onPress={toTop} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A fixed height, so that the list does not jump when the loader appears.
  more: { height: 88, justifyContent: 'center', paddingHorizontal: 24 },
  end: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 72,
    backgroundColor: colors.white,
  },
  line: { color: colors.text.darkGray, lineHeight: 20 },
  toTop: { right: 12 },
});
