import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FilterMenu } from './FilterMenu';
import { NO_SORT, SORTING_OPTIONS } from './sorting';

const Stack = createStackNavigator();
const GREY = { FieldValueId: 'cor/cinza', Value: 'Cinza' };
const [, MOST_SOLD] = SORTING_OPTIONS;

const search = jest.fn();
const handleCloseMenu = jest.fn();
beforeEach(() => jest.clearAllMocks());

const openMenu = () =>
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="listing">
          {() => (
            <FilterMenu
              categoryId={1}
              categoryPath="category-1/1"
              selectedFilters={[GREY]}
              value={NO_SORT}
              search={search}
              handleCloseMenu={handleCloseMenu}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

const press = (role: 'tab' | 'checkbox' | 'button', name: string) =>
  fireEvent.press(screen.getByRole(role, { name }));
const marked = () => screen.queryAllByRole('checkbox', { checked: true }).length;

test('selections are applied together, discarded on close, or cleared at once', async () => {
  await openMenu();
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Cor' })).toBeTruthy());
  expect(marked()).toBe(0);
  await press('checkbox', 'Mais Vendidos');
  await press('tab', 'Cor');
  expect(marked()).toBe(1);
  await press('checkbox', 'Prata');

  await press('button', 'Fechar');
  expect(handleCloseMenu).toHaveBeenCalledTimes(1);
  expect(search).not.toHaveBeenCalled();

  await press('button', 'Aplicar filtros');
  const silver = { FieldValueId: 'cor/prata', Value: 'Prata' };
  expect(search).toHaveBeenLastCalledWith([GREY, silver], MOST_SOLD);

  handleCloseMenu.mockClear();
  await press('button', 'Limpar filtros');
  expect(search).toHaveBeenLastCalledWith([], NO_SORT);
  expect(marked()).toBe(0);
  expect(handleCloseMenu).not.toHaveBeenCalled();
});

test('only filters that can narrow the list are offered', async () => {
  const value = { name: 'Sim', value: 'sim', quantity: 1 };
  const facet = { hidden: false, type: 'TEXT', key: 'cor', name: 'Cor', values: [value] };
  const facets = [
    { ...facet, values: [value, { name: 'Nunca', value: 'nunca', quantity: 0 }] },
    { ...facet, name: 'Escondido', hidden: true },
    { ...facet, name: 'Preço', type: 'PRICERANGE' },
    { ...facet, name: 'Marca', key: 'brand' },
    { ...facet, name: 'Subcategoria', key: 'category-2' },
    { ...facet, name: 'Cashback', key: 'cashback' },
    { key: 'vazio', name: 'Vazio', type: 'TEXT' },
  ];
  sandbox.fault('autocomplete/facets', { status: 200, body: { facets } });
  await openMenu();
  await waitFor(() => expect(screen.getAllByRole('tab')).toHaveLength(3));
  await press('tab', 'Cor');
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  await press('tab', 'Vazio');
  expect(screen.queryAllByRole('checkbox')).toHaveLength(0);
});

test('a failed load of the filters can be retried', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  sandbox.fault('autocomplete/facets', { status: 500, times: 1 });
  await openMenu();
  await waitFor(() => expect(screen.getByText('Tentar novamente')).toBeTruthy());
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
  expect(log).toHaveBeenCalledWith('Erro ao buscar filtros:', expect.any(String), 500);
  await press('button', 'Tentar novamente');
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Cor' })).toBeTruthy());
});
