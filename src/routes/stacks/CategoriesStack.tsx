import {
  navigationComparisonHeader,
  navigationOptionsStyle,
  navigationRedirectSearchBarWithoutShare,
  navigationStackSearchWithBack,
} from '../headerPresets';
import { screen, Stack } from '../stack';
import { productRoutes } from './productRoutes';
import { SearchListProvider } from '@/contexts/SearchList/SearchListProvider';

/** Nothing opens this tab yet. */
export function CategoriesStack() {
  return (
    <SearchListProvider>
      <Stack screenOptions={navigationOptionsStyle}>
        {screen('CategoriesList', navigationRedirectSearchBarWithoutShare)}
        {screen('ProductCategories', navigationStackSearchWithBack)}
        {productRoutes}
        {screen('ProductComparisonNew', navigationComparisonHeader)}
      </Stack>
    </SearchListProvider>
  );
}
