import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { settled } from '../../../../test/settled';
import { SearchListPage } from './SearchListPage';
import { Autocomplete } from '@/components/Shop/Header/Autocomplete';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { SearchListProvider } from '@/contexts/SearchList/SearchListProvider';
import { navigationRef } from '@/navigation/navigationRef';

const Stack = createStackNavigator();
const Home = ({ route }: { route: { params?: object } }) => (
  <Text>{`Chegou: ${JSON.stringify(route.params)}`}</Text>
);

const openPage = () =>
  render(
    <SearchListProvider>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ header: () => <Autocomplete isHeader /> }}>
          <Stack.Screen name="search" component={SearchListPage} />
          <Stack.Screen name="home" component={Home as never} />
        </Stack.Navigator>
      </NavigationContainer>
    </SearchListProvider>,
  );

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

test('a recently viewed product can be opened or removed', async () => {
  await useHistory.getState().saveInList({ productId: '1', data: 'Mouse' });
  await useHistory.getState().saveInList({ productId: '2', data: 'Mouse Gamer' });
  await openPage();
  const [newest] = screen.getAllByRole('button', { name: 'Remover do histórico' });
  await fireEvent.press(newest!);
  await waitFor(() => expect(screen.queryByText('Mouse Gamer')).toBeNull());
  await press('Mouse');
  expect(await screen.findByText(/Chegou.*ProductDetailsPage.*"productId":"1"/)).toBeTruthy();
});

test('a long suggestion is shortened on screen but searched in full', async () => {
  const term = `mouse ${'muito '.repeat(11)}bom`;
  sandbox.fault('search_suggestions', { status: 200, body: { searches: [{ term }] } });
  await openPage();
  await fireEvent.changeText(screen.getByLabelText('Pesquisar'), 'mouse');
  await press(`${term.slice(0, 70)}...`);
  expect(await screen.findByText(/nenhum resultado/)).toBeTruthy();
  expect(sandbox.requests(`product_search?query=${encodeURIComponent(term)}&`)).not.toEqual([]);
});

test('the filter sheet offers only values with products, and clearing applies at once', async () => {
  const values = [
    { name: 'Preto', value: 'preto', quantity: 3 },
    { name: 'Rosa', value: 'rosa', quantity: 0 },
  ];
  const facets = [{ name: 'Cor', key: 'cor', values }, { key: 'vazio', values: [] }, { key: 'x' }];
  sandbox.fault('intelligent-search/facets', { status: 200, body: { facets } });
  await openPage();
  await fireEvent.changeText(screen.getByLabelText('Pesquisar'), 'mouse');
  await fireEvent(screen.getByLabelText('Pesquisar'), 'submitEditing');
  await press('Filtro');
  const groups = await screen.findAllByRole('tab');
  expect(groups.map((group) => within(group).getByText(/./).props.children)).toEqual([
    'Ordenar',
    'Cor',
  ]);
  await fireEvent.press(groups[1]!);
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  for (const isMarked of [true, false, true]) {
    await fireEvent.press(screen.getByText('Preto (3)'));
    expect(screen.queryAllByRole('checkbox', { checked: isMarked })).toHaveLength(1);
  }
  // Filters that match nothing can still be cleared.
  sandbox.fault('product_search/cor/preto/', { status: 200, body: { products: [] } });
  await press('Aplicar filtros');
  expect(await screen.findByText(/nenhum resultado/)).toBeTruthy();
  expect(screen.getByText('1 em uso')).toBeTruthy();

  await press(/Filtro/);
  await press('Limpar filtros');
  await waitFor(() => expect(screen.queryByText('1 em uso')).toBeNull());
  const [last] = sandbox.requests('product_search').slice(-1);
  expect(last!.route).toMatch(/product_search\?query=mouse&page=1&count=10$/);
});

test('the next page is requested only by a scroll to near the end', async () => {
  const pages = () =>
    sandbox.requests('product_search').filter(({ route }) => /page=2/.test(route));
  await openPage();
  await fireEvent.changeText(screen.getByLabelText('Pesquisar'), 'mouse');
  await fireEvent(screen.getByLabelText('Pesquisar'), 'submitEditing');
  const [card] = await screen.findAllByLabelText(/^Comprar /);
  const scrollTo = async (y: number) => {
    const contentSize = { width: 360, height: 1000 };
    const layoutMeasurement = { width: 360, height: 600 };
    const nativeEvent = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement };
    await fireEvent.scroll(card!, { nativeEvent });
    await settled();
  };
  // The list reports its end as soon as it is within two screens, without any scroll.
  await fireEvent(card!, 'endReached');
  await scrollTo(199);
  expect(pages()).toEqual([]);
  await scrollTo(200);
  expect(pages()).toHaveLength(1);
});
