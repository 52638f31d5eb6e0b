import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CategoriesPage } from './CategoriesPage';
import { CategoriesProducts } from './CategoriesProducts';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { snackbars } from '@/platform/snackbar';
import type { ScreenParams, ScreenProps } from '@/navigation/params';

const Stack = createStackNavigator<any>();
const navigation = createNavigationContainerRef<any>();

const Comparing = ({ route }: ScreenProps<'ProductCategories'>) => (
  <CategoriesProducts showCompare {...route.params} />
);
const Elsewhere = ({ route }: any) => <Text>{JSON.stringify([route.name, route.params])}</Text>;

const open = (params: Partial<ScreenParams['ProductCategories']>, Page: any = CategoriesPage) =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen
          name="ProductCategories"
          component={Page}
          initialParams={{ item: { id: 7, name: 'Mouses' }, isCategory: true, ...params }}
        />
        <Stack.Screen name="ProductDetailsPage" component={Elsewhere} />
        <Stack.Screen name="ProductComparisonNew" component={Elsewhere} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

/** The names on the rendered cards. Under Jest a list renders only its first rows. */
const shown = async () => {
  const hearts = await screen.findAllByLabelText(/^Favoritar /);
  return hearts.map((heart) => heart.props.accessibilityLabel.replace('Favoritar ', ''));
};
const named = (...ids: string[]) =>
  sandbox.state.catalogue.byIds(ids).map(({ productName }) => productName);
const press = (role: 'button' | 'link', name: string | RegExp) =>
  fireEvent.press(screen.getAllByRole(role, { name })[0]!);
const compared = () => useCartProducts.getState().productIdCompareToProducts.map(({ id }) => id);

test('`isKitLook` lists the products sold with a kit', async () => {
  await open({ isKitLook: true });
  const [first] = await shown();
  const { productId } = sandbox.state.catalogue.products.find(
    (each) => each.productName === first,
  )!;
  expect(sandbox.requests('GET /admin/kitlooks')).toHaveLength(1);
  expect(sandbox.requests('/products/search')).toEqual([]);
  await press('link', new RegExp(first!));
  const params = { productId, isKitLook: true };
  expect(screen.getByText(JSON.stringify(['ProductDetailsPage', params]))).toBeTruthy();
});

test('`isMoreLink` lists the given products and follows a change of them', async () => {
  const availableProducts = [{ productId: '702000' }, { productId: '103000' }];
  const title = 'Mais para você';
  await open({ isMoreLink: true, availableProducts, title });
  expect(await shown()).toEqual(named('702000', '103000'));
  expect(screen.queryByText('Mouses')).toBeNull();
  expect(navigation.getCurrentOptions()).toMatchObject({ title });

  await act(() => navigation.setParams({ availableProducts: [{ productId: '901000' }] }));
  await waitFor(async () => expect(await shown()).toEqual(named('901000')));
});

test('`isRecent` lists the viewed products and follows the history', async () => {
  const see = (productId: string) =>
    act(() => useHistory.getState().saveInList({ productId, data: productId }));
  await see('702000');
  await open({ isRecent: true });
  expect(await shown()).toEqual(named('702000'));
  await see('103000');
  await waitFor(async () => expect(await shown()).toEqual(named('103000', '702000')));
});

test('without `isCategory` only two products are shown', async () => {
  await open({ isCategory: false });
  expect(await shown()).toHaveLength(2);
});

test('a menu of chosen products that a banner opened has no filters', async () => {
  const content = [{ id: '702000', type: 'product', value: '702000', categoryId: '1' }];
  await open({ item: { id: 903, name: 'Escolhas da casa', content } });
  await shown();
  expect(screen.queryByRole('button', { name: 'Filtro' })).toBeNull();
});

test('products are selected and compared, and the selection is cleared afterwards', async () => {
  const add = () => press('button', /^Adicionar à comparação/);
  await open({}, Comparing);
  await shown();
  await press('button', 'Comparar');
  await add();
  await press('button', 'Comparar');
  expect(snackbars.current()?.text).toBe('Selecione ao menos 2 produtos para comparar.');

  await add();
  await add();
  expect(compared()).toHaveLength(3);
  await add();
  expect(snackbars.current()?.text).toBe('Selecione até 3 produtos para comparar.');
  await press('button', `Remover ${named(compared()[1] as string)}`);
  expect(compared()).toHaveLength(2);

  await press('button', 'Comparar');
  expect(screen.getByText('["ProductComparisonNew",null]')).toBeTruthy();
  expect(compared()).toHaveLength(2);
  await act(() => navigation.goBack());
  await waitFor(() => expect(compared()).toEqual([]));
  expect(screen.getAllByRole('button', { name: /^Comprar/ }).length).toBeGreaterThan(0);

  // Opening a product page clears the selection too.
  await press('button', 'Comparar');
  await add();
  expect(compared()).toHaveLength(1);
  await act(() => navigation.navigate('ProductDetailsPage'));
  await waitFor(() => expect(compared()).toEqual([]));
});

test('a failed first load offers a retry and does not claim that nothing was found', async () => {
  sandbox.fault('/products/search', { status: 500, times: 1 });
  await open({});
  await screen.findByRole('button', { name: 'Tentar novamente' });
  expect(screen.queryByText(/resultado/)).toBeNull();
  await press('button', 'Tentar novamente');
  expect(await shown()).not.toEqual([]);
});

test('a listing opened before shows its products at once, and then the current ones', async () => {
  const { unmount } = await open({});
  const before = await shown();
  await unmount();

  const search = sandbox.hold('/products/search');
  sandbox.fault('/products/search', { status: 200, body: [] });
  await open({});
  expect(await shown()).toEqual(before);
  search.release();
  await waitFor(() => expect(screen.queryByLabelText(/^Favoritar /)).toBeNull());
});
