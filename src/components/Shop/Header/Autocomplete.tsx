import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { searchField } from './searchFieldStyles';
import { Icon } from '@/components/Shared/Icon';
import { TextInput } from '@/components/Shared/TextInput';
import { useSearchList } from '@/contexts/SearchList/SearchListProvider';
import { keyboard } from '@/platform/keyboard';
import { colors } from '@/theme/colors';
import { clock } from '@/utils/clock';

/** How long typing must pause before suggestions are requested. */
const PAUSE_MS = 400;

/** The search screen's field. It requests suggestions while typing and searches on submit. */
export function Autocomplete({ isHeader = false }: { isHeader?: boolean }) {
  const {
    searchText,
    setSearchText,
    isSearch,
    setIsSearch,
    setInputSuggestions,
    setFoundResults,
    fetchAutocompleteSuggestions,
    searchAutocompleteData,
  } = useSearchList();

  useEffect(() => {
    if (!searchText.trim()) {
      setInputSuggestions([]);
      setFoundResults([]);
    } else if (!isSearch) {
      return clock.after(PAUSE_MS, () => fetchAutocompleteSuggestions({ page: 1, isMore: false }));
    }
    return undefined;
  }, [searchText, isSearch, setInputSuggestions, setFoundResults, fetchAutocompleteSuggestions]);

  const submit = () => {
    const query = searchText.trim();
    if (!query) return;
    keyboard.dismiss();
    setIsSearch(true);
    setInputSuggestions([]);
    searchAutocompleteData({ page: 1, isMore: false, query, sortingValue: '' });
  };

  return (
    <View style={!isHeader && searchField.band}>
      <View style={[searchField.box, !isHeader && searchField.framed]}>
        <TextInput
          autoFocus
          accessibilityLabel="Pesquisar"
          placeholder="Pesquisar"
          autoCorrect={false}
          returnKeyType="search"
          returnKeyLabel="search"
          style={[searchField.text, styles.input]}
          value={searchText}
          onChangeText={setSearchText}
          onFocus={() => isSearch && setIsSearch(false)}
          onSubmitEditing={submit}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Buscar"
          style={styles.submit}
          onPress={submit}
        >
          <Icon
            set="material"
            name="search"
            size={18}
            color={isHeader ? colors.gray : colors.primaryColor}
          />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The caret shows the focus, and a browser's focus ring would cut through the box. The default
  // outline style "auto" ignores the width, so the style is set too.
  input: { height: 32, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  // Enlarges the touch area to the height of the box.
  submit: { height: 32, justifyContent: 'center', marginRight: -8, paddingHorizontal: 8 },
});
