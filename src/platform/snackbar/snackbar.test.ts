import { showSnackbar, snackbars } from '.';

test('a second snackbar takes the place of the first and has its own full time', () => {
  jest.useFakeTimers();
  showSnackbar({ text: 'primeiro' });
  jest.advanceTimersByTime(2000);
  showSnackbar({ text: 'segundo' });
  jest.advanceTimersByTime(2000);
  expect(snackbars.current()?.text).toBe('segundo');
  jest.advanceTimersByTime(1000);
  expect(snackbars.current()).toBeNull();
});
