import { fireEvent, render, screen } from '@testing-library/react-native';
import { lazyScreen } from './lazyScreen';
import { Text } from '@/components/Shared/Text';

test('code that did not arrive is asked for again', async () => {
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(({ name }: { name: string }) => <Text>Olá, {name}</Text>);
  const Screen = lazyScreen<{ name: string }>(load);

  const { rerender } = await render(<Screen name="Ana" />);
  await fireEvent.press(await screen.findByRole('button', { name: 'Tentar novamente' }));
  await screen.findByText('Olá, Ana');

  // Once there it is drawn at once, wherever it opens next.
  await rerender(<Screen key="next" name="Rita" />);
  expect(screen.getByText('Olá, Rita')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
  complaint.mockRestore();
});

test('code that was loaded ahead is drawn in the first frame; a failure on the way is silent', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(() => <Text>Favoritos</Text>)
    .mockReturnValue(new Promise(() => {}));
  const Screen = lazyScreen(load);

  await Screen.loadAhead();
  await Screen.loadAhead();
  await render(<Screen />);
  expect(screen.getByText('Favoritos')).toBeTruthy();
});
