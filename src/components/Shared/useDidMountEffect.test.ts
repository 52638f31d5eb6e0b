/*
 * Checks that the hook skips the first render and runs the effect once when a dependency changes.
 */
import { renderHook } from '@testing-library/react-native';
import { useDidMountEffect } from './useDidMountEffect';

test('it runs for changes, not for the first render', async () => {
  const reload = jest.fn();
  const { rerender } = await renderHook(
    ({ email }: { email: string }) => useDidMountEffect(reload, [email]),
    { initialProps: { email: 'ana' } },
  );
  // A new render with an equal dependency must not count as a change.
  await rerender({ email: 'ana' });
  expect(reload).not.toHaveBeenCalled();
  await rerender({ email: 'bia' });
  expect(reload).toHaveBeenCalledTimes(1);
});
