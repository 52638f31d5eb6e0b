/*
 * Lists the screens that open inside the home tab, starting at "initial", within one search-list
 * provider. The support screens form a group with header options of their own, and those that end
 * a flow get a header without a back button. The product pages come from a fragment that the
 * cart's stack uses too, so a change there shows in both. The customer-service menu has its own
 * way back, because it can be opened from another tab.
 */
import {
  navigationComparisonHeader,
  navigationLogo,
  navigationOptionsWithSuperAppSearch,
  navigationRedirectSearchBarWithoutShare,
  navigationRedirectSuperAppSearchBarWithLogo,
  navigationStackSearchShareWithBack,
  navigationStackSearchWithBack,
  navigationSupportHeader,
  stackNavigatorScreenOptions,
  supportStackScreenOptions,
} from '../headerPresets';
import { supportHeader, supportHeaderWithoutBack, withBack } from '../routeHeaders';
import { screen, ScreenGroup, Stack } from '../stack';
import { productRoutes } from './productRoutes';
import type { ScreenProps } from '@/navigation/params';
import { SearchListProvider } from '@/contexts/SearchList/SearchListProvider';

/** The stack of the "home" tab. */
export function MainStack() {
  return (
    <SearchListProvider>
      <Stack root="initial" screenOptions={stackNavigatorScreenOptions}>
        {screen('initial', navigationRedirectSuperAppSearchBarWithLogo)}
        {screen('ProductComparisonNew', navigationComparisonHeader)}
        <ScreenGroup screenOptions={supportStackScreenOptions}>
          {screen('NewProtocol', supportHeader)}
          {screen('Protocols', supportHeader)}
          {screen('ProtocolFailure', supportHeaderWithoutBack)}
          {screen('FinishedFlow', supportHeaderWithoutBack)}
          {screen('ProtocolDetails', supportHeader)}
          {screen('ProtocolChat', supportHeader)}
          {screen('CustomerService', supportHeader)}
          {screen('CustomerServiceMenu', (props) =>
            navigationSupportHeader('Atendimento ao Cliente', () => leaveCustomerService(props)),
          )}
          {screen('MyRequestsScreen', supportHeader)}
        </ScreenGroup>
        {screen('ProductCategories', navigationStackSearchWithBack)}
        {screen('ExclusiveCoupons', navigationStackSearchWithBack)}
        {screen('CategoriesList', navigationRedirectSearchBarWithoutShare)}
        {screen('CollectionsProducts', navigationStackSearchWithBack)}
        {screen('Products', navigationLogo)}
        {productRoutes}
        {screen('CompareToProducts', navigationStackSearchShareWithBack)}
        {screen('search', navigationStackSearchWithBack)}
        {screen('about', withBack, navigationOptionsWithSuperAppSearch)}
        {screen('familyAbout', withBack, navigationOptionsWithSuperAppSearch)}
        {screen('familyContent', navigationStackSearchWithBack)}
      </Stack>
    </SearchListProvider>
  );
}

/** Returns to the tab it was opened from and pops the customer-service menu. */
function leaveCustomerService({ navigation, route }: ScreenProps<'CustomerServiceMenu'>) {
  const back = route.params?.back;
  // The origin is a route name or an object holding one: 'user' and { name: 'user' } both lead to
  // navigate('user'), and the object's other fields are not passed on.
  if (back) navigation.navigate(typeof back === 'string' ? back : back.name);
  // Without an origin this is the whole way back. With one it comes second, so that the menu does
  // not stay open in this stack for the next visit.
  navigation.goBack();
}
