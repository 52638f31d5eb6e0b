import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { settled } from '../../test/settled';
import { App } from '@/App';
import { navigate, navigationRef } from '@/navigation/navigationRef';

const mockLoad = jest.fn();

jest.mock('@/components/Pages/ProductDetails/ProductDetailsPage', () => ({
  ProductDetailsPage() {
    const { Text } = require('react-native');
    const { data } = require('swr').default('name', mockLoad);
    return <Text>{data?.name.trim()}</Text>;
  },
}));

test('a screen that fails to render keeps the tab bar, and a retry loads its data again', async () => {
  // The app logs its start, and React logs every caught error.
  jest.spyOn(console, 'log').mockReturnValue();
  jest.spyOn(console, 'error').mockReturnValue();
  mockLoad.mockResolvedValueOnce({ name: null }).mockResolvedValue({ name: 'Produto carregado' });
  await render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  const params = { productId: '101000' };
  await act(async () => navigate('home', { screen: 'ProductDetailsPage', params }));

  await screen.findByText('Ops, algo deu errado');
  expect(screen.getByRole('button', { name: /^Favoritos/ })).toBeTruthy();
  await fireEvent.press(screen.getByText('Tentar novamente'));
  await screen.findByText('Produto carregado');
  await settled();
});
