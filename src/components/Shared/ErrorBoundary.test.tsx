/*
 * Checks the whole cycle of the error boundary with a child that throws on demand: the fallback
 * appears, one report is sent, and a retry brings the child back.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ErrorBoundary } from './ErrorBoundary';
import { Text } from './Text';
import { calls } from '@/analytics/vendors/calls';

test('an error is reported with its section, and a retry renders the children again', async () => {
  // React writes every caught error to the console.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // A flag rather than a single throw, because React may render a failing component again before
  // it gives up.
  let isBroken = true;
  function Part() {
    if (isBroken) throw new Error('broken');
    return <Text>Carrinho</Text>;
  }
  await render(
    <ErrorBoundary section="Checkout">
      <Part />
    </ErrorBoundary>,
  );
  expect(screen.getByText('Ops, algo deu errado')).toBeVisible();
  expect(calls('captureException')).toEqual([
    [
      'crashReporter.captureException',
      'Error: broken',
      {
        tags: { 'errorBoundary.section': 'Checkout' },
        extras: { componentStack: expect.stringContaining('Part') },
      },
    ],
  ]);

  // Must change before the press, since the retry renders the child at once.
  isBroken = false;
  await fireEvent.press(screen.getByRole('button', { name: 'Tentar novamente' }));
  expect(screen.getByText('Carrinho')).toBeVisible();
});
