import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { HomeCategoriesList } from './index';

const Stack = createStackNavigator<any>();

const show = (props: Parameters<typeof HomeCategoriesList>[0]) =>
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="start">{() => <HomeCategoriesList {...props} />}</Stack.Screen>
        <Stack.Screen name="homepage">
          {({ route }) => <Text>{JSON.stringify(route.params)}</Text>}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
const names = () =>
  screen.getAllByRole('button').map((chip) => within(chip).getByText(/./).props.children);

test('the menu chips list highlighted entries first, and each opens its listing', async () => {
  await show({ isHome: true, onPressKitLook: true });
  expect(screen.getByText('Explore por categoria')).toBeTruthy();
  const gamer = await screen.findByRole('button', { name: 'Gamer' });
  expect(names().slice(0, 4)).toEqual(['Todos', 'Mais vendidos', 'Ofertas', 'Notebooks']);
  expect(names().indexOf('Gamer')).toBeLessThan(names().indexOf('Luminárias'));
  await fireEvent.press(gamer);
  expect(screen.getByText(/"name":"Gamer".*"parentId":1,.*"isKitLook":true/)).toBeTruthy();
});
