/*
 * Holds the search screen in a stack of its own, within the search-list provider that the home
 * stack also puts around its screens.
 */
import { navigationOptionsStyle, navigationStackSearchWithBack } from '../headerPresets';
import { screen, Stack } from '../stack';
import { SearchListProvider } from '@/contexts/SearchList/SearchListProvider';

export function SearchListStack() {
  return (
    <SearchListProvider>
      <Stack screenOptions={navigationOptionsStyle}>
        {screen('search', navigationStackSearchWithBack)}
      </Stack>
    </SearchListProvider>
  );
}
