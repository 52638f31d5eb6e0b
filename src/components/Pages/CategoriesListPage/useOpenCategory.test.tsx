import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, renderHook } from '@testing-library/react-native';
import { useOpenCategory } from './useOpenCategory';
import { EVENT_VIEW_SUBCATEGORY } from '@/analytics/attributionBridge';
import { attribution } from '@/analytics/vendors/attribution';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef();
const MICE = { id: 7, name: 'Mouses', children: [] };

async function renderOpenCategory() {
  const { result } = await renderHook(useOpenCategory, {
    wrapper: ({ children }) => (
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="CategoriesList">{() => children}</Stack.Screen>
          <Stack.Screen name="ProductCategories">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    ),
  });
  return result.current;
}

test('a double tap opens one listing', async () => {
  const open = await renderOpenCategory();
  await act(async () => {
    open(MICE);
    open(MICE);
  });
  const routes = navigation.getRootState()!.routes.map(({ name }) => name);
  expect(routes).toEqual(['CategoriesList', 'ProductCategories']);
});

test('opening a menu entry sends the attribution event', async () => {
  const track = jest.spyOn(attribution, 'trackEvent');
  const open = await renderOpenCategory();
  await act(async () => open(MICE));
  expect(track.mock.calls).toEqual([[expect.objectContaining({ token: EVENT_VIEW_SUBCATEGORY })]]);
  expect(JSON.stringify(track.mock.calls)).toMatch(/"id".*7.*"name".*"Mouses"/);
});
