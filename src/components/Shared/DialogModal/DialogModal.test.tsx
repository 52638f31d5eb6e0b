import { fireEvent, render, screen } from '@testing-library/react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { DialogParagraph } from './DialogParagraph';
import { DialogModal } from '.';
import { screenReader } from '@/platform/screenReader';

const onDismiss = jest.fn();
const focus = jest.spyOn(screenReader, 'focus').mockReturnValue();

const dialog = (props: { visible?: boolean; onDismiss?(): void } = {}) => (
  <DialogModal
    visible
    variant="alert"
    layout="centered"
    title="Aviso"
    primaryAction={{ label: 'Entendido', onPress: () => {} }}
    {...props}
  >
    <DialogParagraph>Leia com calma.</DialogParagraph>
  </DialogModal>
);

const goBack = () => fireEvent(screen.getByLabelText('Aviso'), 'requestClose');

beforeEach(() => jest.clearAllMocks());

test('the close button and the back key dismiss it only when `onDismiss` is given', async () => {
  await render(dialog({ onDismiss }));
  await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
  await goBack();
  expect(onDismiss).toHaveBeenCalledTimes(2);

  await screen.rerender(dialog());
  await goBack();
  expect(screen.queryByRole('button', { name: 'Fechar' })).toBeNull();
  expect(screen.getByText('Leia com calma.')).toBeVisible();
});

test('the screen reader focus moves to the title, unless the dialog has closed by then', async () => {
  await render(dialog());

  await screen.rerender(dialog({ visible: false }));
  await advanceClock(300);
  expect(focus).not.toHaveBeenCalled();
  await screen.rerender(dialog());
  await advanceClock(350);
  expect(focus).toHaveBeenCalledTimes(1);
});
