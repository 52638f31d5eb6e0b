import { useNavigation } from '@react-navigation/native';
import { useDeferredValue } from 'react';
import { StyleSheet } from 'react-native';
import { HistorySuggestion } from './parts/HistorySuggestion';
import { ListSuggestion } from './parts/ListSuggestion';
import { SearchResults } from './SearchResults';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import type { HistoryEntry } from '@/contexts/History/historyStorage';
import { saveInList } from '@/contexts/History/HistoryProvider';
import { useSearchList } from '@/contexts/SearchList/SearchListProvider';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** What belongs to the search field in the header: products seen before, suggestions or results. */
export function SearchListPage() {
  const navigation = useNavigation<AppNavigation>();
  const { isSearch, searchText, noMoreData, searchFor, ...search } = useSearchList();
  // Drawn while the shopper isn't typing: the next letter doesn't wait for them.
  const inputSuggestions = useDeferredValue(search.inputSuggestions);
  useSmartlookTracking('search');

  function openProduct({ productId, data }: HistoryEntry) {
    // A history that can't be written is no reason to keep the shopper from the product.
    saveInList({ productId, data }).catch(() => {});
    navigation.navigate('home', { screen: 'ProductDetailsPage', params: { productId } });
  }

  if (isSearch) return <SearchResults />;

  // Where nothing is suggested, what was typed can still be searched for.
  const typed = { term: searchText.trim() };
  const isAlone = typed.term && noMoreData && !inputSuggestions.length;
  return (
    // One list for both, so that the first letter only changes its rows.
    <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
      {searchText ? (
        <ListSuggestion
          inputSuggestions={isAlone ? [typed] : inputSuggestions}
          suggestionClick={searchFor}
        />
      ) : (
        <HistorySuggestion suggestionClick={openProduct} />
      )}
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: colors.white } });
