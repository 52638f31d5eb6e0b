import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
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

/** Fewer cards than these are read without losing sight of the first. */
const LONG = 3;

/** What stands below the cards: more on their way, a page that didn't come, or the end. */
export function ResultsEnd({ foundResults, totalProductsSearch, toTop, ...search }: Props) {
  if (!search.noMoreData || search.isLoadingMore) {
    return (
      <View style={styles.more}>
        {search.isLoadingMore && <Loader />}
        {search.hasFailed && (
          <NorvButton onPress={search.handleFetchMore}>Tentar novamente</NorvButton>
        )}
      </View>
    );
  }
  return (
    <View style={styles.end}>
      <AllSeen total={totalProductsSearch} style={styles.line} />
      {foundResults.length > LONG && (
        <ScrollTopButton size={48} style={styles.toTop} onPress={toTop} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Always as high: a list that grows and shrinks would take each change for a new end.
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
