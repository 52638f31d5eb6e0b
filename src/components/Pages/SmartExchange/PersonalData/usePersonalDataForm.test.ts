/*
 * Checks that an address lookup doesn't overwrite what the customer typed after entering the CEP.
 * One test holds the response back, the other lets the lookup fail and repeats it on reconnection.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { network } from '../../../../../test/network';
import { usePersonalDataForm } from './usePersonalDataForm';

test('a slow CEP lookup keeps what was typed since it started', async () => {
  const { result } = await renderHook(usePersonalDataForm);
  const { setValue, getValues } = result.current.form;
  // Set up before the CEP is entered, or the request could pass unheld.
  const lookup = sandbox.hold('/viacep');
  await act(async () => setValue('zipCode', '01310-100'));
  // Makes sure that the street is typed while the request is under way.
  await lookup.arrived;
  await act(async () => setValue('street', 'Alameda Santos'));
  lookup.release();
  // The filled city proves that the address was applied. Only then does an unchanged street mean
  // anything.
  await waitFor(() => expect(getValues('city')).toBe('São Paulo'));
  expect(getValues('street')).toBe('Alameda Santos');
});

test('an address typed after a failed CEP lookup stays when the connection returns', async () => {
  const { result } = await renderHook(usePersonalDataForm);
  const { setValue, getValues, getFieldState } = result.current.form;
  // Both services fail once, so the first lookup has no fallback left and the repeated one
  // succeeds.
  ['/viacep', '/brasilapi'].forEach((route) => sandbox.fault(route, { status: 503, times: 1 }));
  await act(async () => setValue('zipCode', '01310-100'));
  // Waits for the failure, so that the street is typed after it.
  await waitFor(() => expect(getFieldState('zipCode').error).toBeDefined());
  await act(async () => setValue('street', 'Alameda Santos'));
  await act(async () => network.reconnect());
  await waitFor(() => expect(getValues('city')).toBe('São Paulo'));
  expect(getValues('street')).toBe('Alameda Santos');
});
