import { memo } from 'react';
import { SuggestionRow } from './SuggestionRow';
import { keyboard } from '@/platform/keyboard';
import type { SearchSuggestion } from '@/services/search/search';

interface Props {
  inputSuggestions: SearchSuggestion[];
  suggestionClick(suggestion: SearchSuggestion): void;
}

const LONGEST = 70;

/** The suggested terms. Memoised, so that it does not re-render for each letter typed. */
export const ListSuggestion = memo(function ListSuggestion(props: Props) {
  return props.inputSuggestions.map((suggestion) => (
    <SuggestionRow
      key={suggestion.term}
      icon="search"
      text={shortened(suggestion.term)}
      onPress={() => {
        keyboard.dismiss();
        props.suggestionClick(suggestion);
      }}
    />
  ));
});

const shortened = (term: string) => (term.length > LONGEST ? `${term.slice(0, LONGEST)}...` : term);
