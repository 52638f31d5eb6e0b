import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { advanceClock } from '../../../../test/advanceClock';
import { iosModals } from '../../../../test/iosModal';
import { Dialog } from '../Dialog';
import { DialogHost } from '../DialogHost';
import { Text } from '../Text';
import { showDialog } from '@/platform/dialog';

jest.mock('react-native/Libraries/Modal/Modal', () => require('../../../../test/iosModal'));
jest.mock('@/platform/nativeModal', () => ({
  nativeModal: { reportsDismiss: true, blocksWhileAnimating: true },
}));

beforeEach(iosModals.reset);

/** Lets several animations run, rendering between them. */
async function finishAnimations() {
  for (let step = 0; step < 4; step++) await advanceClock(750);
}

const shown = () =>
  screen.queryAllByLabelText(/^[A-Z]$/).map(({ props }) => props.accessibilityLabel);

/** The dialogs A, B and C, with N rendered inside A. */
const dialogs = (visible: string) => (
  <>
    {['A', 'B', 'C'].map((label) => (
      <Dialog key={label} label={label} visible={visible.includes(label)}>
        {label === 'A' && (
          <Dialog label="N" visible={visible.includes('N')}>
            {null}
          </Dialog>
        )}
      </Dialog>
    ))}
    <DialogHost />
  </>
);

describe.each([true, false])('when the platform sends show and dismiss events: %s', (sends) => {
  test.each([
    ['dialogs open in the order of their requests', ['B', 'BC', 'ABC', 'AC'], ['C']],
    ['a dialog withdrawn while it waits is skipped', ['A', 'AB', 'ABC', 'C'], ['C']],
    ['a dialog requested again while it closes opens again', ['A', '', 'A'], ['A']],
    ['a dialog inside another opens over it', ['AN'], ['A', 'N']],
    ['a dialog closes after the one inside it', ['AN', 'NB'], ['B']],
  ])('%s', async (_title, steps, expected) => {
    for (const waitsBetweenSteps of [true, false]) {
      iosModals.sendsEvents = sends;
      await render(dialogs(''));
      for (const step of steps) {
        await screen.rerender(dialogs(step));
        await (waitsBetweenSteps && step ? finishAnimations() : advanceClock(50));
      }
      await finishAnimations();
      expect({ shown: shown(), ignored: iosModals.ignored }).toEqual({
        shown: expected,
        ignored: [],
      });
      await screen.rerender(dialogs(''));
      await finishAnimations();
    }
  });
});

test('an alert opens over a sheet, and outlives it', async () => {
  const onPress = jest.fn();
  await render(dialogs('A'));
  await act(() => showDialog({ title: 'X', buttons: [{ label: 'Permitir', onPress }] }));
  await finishAnimations();
  expect(shown()).toEqual(['A', 'X']);

  await screen.rerender(dialogs(''));
  await finishAnimations();
  expect(shown()).toEqual(['X']);
  await fireEvent.press(screen.getByText('Permitir'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(iosModals.ignored).toEqual([]);
});

test('a sheet ends above the bottom safe area, or above the keyboard', async () => {
  const addListener = jest.mocked(KeyboardEvents.addListener);
  await render(
    <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: 34 }}>
      <Dialog visible isSheet label="A">
        <Text>Conteúdo</Text>
      </Dialog>
    </SafeAreaInsetsContext>,
  );
  const card = screen.getByText('Conteúdo').parent!;
  expect(card.children[1]).toHaveStyle({ height: 34 });

  const [, onShow] = addListener.mock.calls.findLast(([name]) => name === 'keyboardWillShow')!;
  await act(() => onShow({ height: 300, duration: 0 } as never));
  expect(card.parent).toHaveStyle({ paddingBottom: 300 });
  expect(card.children).toHaveLength(1);
});
