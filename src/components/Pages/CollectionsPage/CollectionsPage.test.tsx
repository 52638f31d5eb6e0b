/*
 * Renders the page alone in a small navigator and checks that a collection record without a body
 * costs only the name: the products still appear, and the failure is printed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, screen } from '@testing-library/react-native';
import { CollectionsPage } from './CollectionsPage';

const Stack = createStackNavigator<any>();

test('the products are listed when the collection record comes as an empty body', async () => {
  // Keeps the expected error out of the test output and records it for the last assertion.
  const printed = jest.spyOn(console, 'error').mockImplementation(() => {});
  sandbox.fault('pvt/collection', { status: 200, body: '' });
  await render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="list" component={CollectionsPage as any} initialParams={{ id: 2001 }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(await screen.findAllByLabelText(/^Comprar /)).not.toEqual([]);
  expect(printed).toHaveBeenCalledWith('ERRO: Request products of the collection.');
});
