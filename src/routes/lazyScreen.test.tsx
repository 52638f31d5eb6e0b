/*
 * Tests `lazyScreen` with fake loaders whose results are queued, so that each call stands for one
 * import attempt. One test goes from a failure through the retry button to a second mount; the
 * other fills the cache with `preload` before the first render.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { lazyScreen } from './lazyScreen';
import { Text } from '@/components/Shared/Text';

test('a failed import can be retried', async () => {
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(({ name }: { name: string }) => <Text>Olá, {name}</Text>);
  const Screen = lazyScreen<{ name: string }>(load);

  const { rerender } = await render(<Screen name="Ana" />);
  await fireEvent.press(await screen.findByRole('button', { name: 'Tentar novamente' }));
  await screen.findByText('Olá, Ana');

  // Once loaded, it renders at once on the next mount.
  await rerender(<Screen key="next" name="Rita" />);
  expect(screen.getByText('Olá, Rita')).toBeTruthy();
  // One failed call and one retry. The new `key` forced a fresh mount, which took the kept
  // component.
  expect(load).toHaveBeenCalledTimes(2);
  complaint.mockRestore();
});

test('a preloaded screen renders in the first frame, and a failed preload is silent', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(() => <Text>Favoritos</Text>)
    .mockReturnValue(new Promise(() => {}));
  const Screen = lazyScreen(load);

  await Screen.preload();
  await Screen.preload();
  await render(<Screen />);
  // A third load would stay pending forever, so the text proves that the render used the preloaded
  // component.
  expect(screen.getByText('Favoritos')).toBeTruthy();
});
