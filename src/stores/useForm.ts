import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type FieldValues, useForm as useHookForm, type UseFormProps } from 'react-hook-form';
import { onCustomerLeft } from '@/services/session/currentCustomer';

/**
 * react-hook-form's `useForm`, for every form. When the customer leaves, it returns to the default
 * values that the component passes after that: a screen can stay mounted after a logout. While
 * `isNextCustomers` returns true, the values belong to the customer who is just logging in.
 */
export function useForm<Values extends FieldValues, Context = unknown, Submitted = Values>(
  props: UseFormProps<Values, Context, Submitted>,
  isNextCustomers = () => false,
) {
  const form = useHookForm(props);
  const { reset } = form;
  const latest = useRef({ ...props, isNextCustomers });
  useLayoutEffect(() => {
    latest.current = { ...props, isNextCustomers };
  });

  const [departures, setDepartures] = useState(0);
  useEffect(
    () =>
      onCustomerLeft(() => {
        if (!latest.current.isNextCustomers()) setDepartures((count) => count + 1);
      }),
    [],
  );
  useLayoutEffect(() => {
    const { values, defaultValues } = latest.current;
    if (departures) reset(values ?? (defaultValues as Values));
  }, [departures, reset]);

  return form;
}
