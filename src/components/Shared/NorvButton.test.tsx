/*
 * Checks how the props of `NorvButton` combine: first whether a press gets through and which
 * colour and state the button shows, then which sizes result from defaults, variants and
 * overrides.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { NorvButton } from './NorvButton';
import { colors } from '@/theme/colors';

const GRAY = colors.grayText;

// Being busy wins over `disabled` for the colour, so that row expects green, although presses are
// blocked.
test.each([
  [{}, { presses: 1, fill: colors.greenLime, busy: false }],
  [{ disabled: true }, { presses: 0, fill: GRAY, busy: false }],
  [{ looksDisabled: true }, { presses: 1, fill: GRAY, busy: false }],
  [{ isBusy: true }, { presses: 0, fill: colors.greenLime, busy: true }],
  [
    { isBusy: true, disabled: true },
    { presses: 0, fill: colors.greenLime, busy: true },
  ],
  [{ isPrimary: false }, { presses: 1, fill: colors.white, busy: false }],
])('a button with %j', async (props, { presses, fill, busy }) => {
  const onPress = jest.fn();
  await render(
    <NorvButton {...props} onPress={onPress}>
      Comprar
    </NorvButton>,
  );
  // The query also asserts the accessible state: a button that only looks disabled must still be
  // found as enabled.
  const button = screen.getByRole('button', { name: /Comprar/, busy, disabled: !presses });
  await fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(button).toHaveStyle({ backgroundColor: fill });
});

// Only the listed styles are compared. A `height` replaces the default `minHeight` of 55 and drops
// the default padding to 0. Margins follow the order of CSS, so [1, 2, 3] has no left value and
// takes the right one, 2.
test.each([
  [{}, { minHeight: 55, marginTop: 16, marginLeft: 0, paddingTop: 12, paddingLeft: 16 }],
  [{ height: 48 }, { height: 48, minHeight: 48, paddingTop: 0, paddingLeft: 0 }],
  [
    { margin: 0, borderRadius: 0 },
    { marginTop: 0, marginBottom: 0, borderRadius: 0 },
  ],
  [
    { variant: 'action' as const, height: 42 },
    { height: 42, borderRadius: 6, marginTop: 0 },
  ],
  [{ margin: [1, 2, 3] }, { marginTop: 1, marginRight: 2, marginBottom: 3, marginLeft: 2 }],
])('the size of a button with %j', async (props, style) => {
  await render(<NorvButton {...props}>Comprar</NorvButton>);
  expect(screen.getByRole('button')).toHaveStyle(style);
});
