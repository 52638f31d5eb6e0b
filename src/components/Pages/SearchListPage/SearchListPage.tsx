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
import { pushOnce } from '@/navigation/pushOnce';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** The content below the header's search field: recent products, suggestions or results. */
export function SearchListPage() {
  const navigation = useNavigation<AppNavigation>();
  const { isSearch, searchText, searchFor, ...search } = useSearchList();
  // Deferred, so that rendering the suggestions does not delay typing.
  const inputSuggestions = useDeferredValue(search.inputSuggestions);
  useSmartlookTracking('search');

  function openRecent({ productId, data }: HistoryEntry) {
    // The product opens even if the history cannot be written.
    saveInList({ productId, data }).catch(() => {});
    pushOnce(navigation, 'ProductDetailsPage', { productId });
  }

  if (isSearch) return <SearchResults />;

  return (
    // One scroll view for both lists, so that the first letter only replaces its rows.
    <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
      {searchText ? (
        <ListSuggestion inputSuggestions={inputSuggestions} suggestionClick={searchFor} />
      ) : (
        <HistorySuggestion suggestionClick={openRecent} />
      )}
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: colors.white } });
