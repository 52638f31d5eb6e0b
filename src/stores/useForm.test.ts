import { act, renderHook } from '@testing-library/react-native';
import { useCustomerState } from './useCustomerState';
import { useForm } from './useForm';
import {
  forgetCustomer,
  setCurrentCustomer,
  useCurrentCustomer,
} from '@/services/session/currentCustomer';

test.each([
  ['a logout', () => forgetCustomer(), ''],
  ["another customer's login", () => setCurrentCustomer('bruno@example.com'), 'bruno@example.com'],
])('after %s nothing that was typed is left', async (_how, change, next) => {
  setCurrentCustomer('maria@example.com');
  const { result } = await renderHook(() => {
    const email = useCurrentCustomer();
    const form = useForm({ defaultValues: { email, password: '' } });
    return { form, search: useCustomerState('') };
  });
  await act(async () => {
    result.current.form.setValue('password', 'secret');
    result.current.search[1]('presente do Bruno');
  });
  await act(async () => void change());
  expect(result.current.form.getValues()).toEqual({ email: next, password: '' });
  expect(result.current.search[0]).toBe('');
});

test('a login that ends another session keeps the credentials until it has finished', async () => {
  const { result } = await renderHook(() =>
    useForm({ defaultValues: { password: '' } }, () => true),
  );
  await act(async () => result.current.setValue('password', 'secret'));
  await act(() => forgetCustomer());
  expect(result.current.getValues('password')).toBe('secret');
});
