/*
 * Tests the hosts together with the module-level state they show: one snackbar among several
 * hosts, alerts that wait for each other, and dialogs that follow the focus of their screen.
 * Messages and alerts are triggered by plain function calls, as the app does it outside
 * components.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dialog } from './Dialog';
import { DialogHost } from './DialogHost';
import { handleRequestError, handleRequestSuccess } from './messages';
import { SnackbarHost } from './SnackbarHost';
import { Text } from './Text';
import { showDialog } from '@/platform/dialog';
import { screenReader } from '@/platform/screenReader';
import { snackbars } from '@/platform/snackbar';
import { navigate, navigationRef } from '@/navigation/navigationRef';

// The snackbar store outlives each rendered tree, so a message left by one test would still be
// current in the next.
afterEach(snackbars.dismiss);

test('a snackbar is shown and announced once, above an open dialog', async () => {
  const announce = jest.spyOn(screenReader, 'announce');
  const shop = (isOpen: boolean) => (
    <>
      <SnackbarHost />
      <Dialog visible={isOpen} label="Aviso">
        <Text>Aviso</Text>
      </Dialog>
    </>
  );
  await render(shop(true));
  // The empty message also covers the fallback to the default text.
  await act(() => handleRequestError(''));
  // The open dialog has a host of its own, so a length of 1 shows that the host below it stays
  // empty.
  expect(screen.getAllByText('Aconteceu algo inesperado!')).toHaveLength(1);
  expect(announce.mock.calls).toEqual([['Aconteceu algo inesperado!']]);

  // Closing the dialog makes the screen's own host the topmost again, so the next message must
  // appear there and replace the first.
  await screen.rerender(shop(false));
  await act(() => handleRequestSuccess());
  expect(screen.getByText('Concluído!')).toBeVisible();
  expect(screen.queryByText('Aconteceu algo inesperado!')).toBeNull();
});

test('alerts show one after the other, and the back key declines', async () => {
  const answer = jest.fn();
  const buttons = ['Não', 'Sim'].map((label) => ({ label, onPress: () => answer(label) }));
  await render(<DialogHost />);
  // Both alerts are requested before either is answered, so the second has to wait.
  await act(() => {
    showDialog({ title: 'Remover?', buttons });
    showDialog({ title: 'Sair?', buttons });
  });
  expect(screen.queryByText('Sair?')).toBeNull();
  // This answers the first alert with 'Não' and brings up the second, which is the one that 'Sim'
  // then answers.
  await fireEvent(screen.getByLabelText('Remover?'), 'requestClose');
  await fireEvent.press(screen.getByRole('button', { name: 'Sim' }));
  expect(answer.mock.calls).toEqual([['Não'], ['Sim']]);
});

test('a dialog is hidden while its screen is not focused', async () => {
  const Tabs = createBottomTabNavigator<any>();
  const Cart = () => (
    <Dialog visible label="Aviso">
      <Text>Carrinho</Text>
    </Dialog>
  );
  await render(
    <NavigationContainer ref={navigationRef}>
      <Tabs.Navigator>
        <Tabs.Screen name="Carrinho" component={Cart} />
        <Tabs.Screen name="home">{() => null}</Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  const dialog = () => screen.queryByLabelText('Aviso');
  expect(dialog()).toBeVisible();
  // Bottom tabs keep a visited screen mounted, so the dialog has to hide because of the lost
  // focus, not by unmounting.
  await act(() => navigate('home'));
  expect(dialog()).toBeNull();
  await act(() => navigate('Carrinho'));
  expect(dialog()).toBeVisible();
});
