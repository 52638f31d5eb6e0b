import { advanceTime } from '../../../test/clock';
import { showSnackbar, snackbars } from '.';

test('a second snackbar replaces the first and stays for its full duration', async () => {
  showSnackbar({ text: 'primeiro' });
  await advanceTime(2000);
  showSnackbar({ text: 'segundo' });
  await advanceTime(2000);
  expect(snackbars.current()?.text).toBe('segundo');
  await advanceTime(1000);
  expect(snackbars.current()).toBeNull();
});
