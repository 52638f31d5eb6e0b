import { type Dispatch, type SetStateAction, useEffect, useState } from 'react';
import { onCustomerLeft } from '@/services/session/currentCustomer';

/**
 * `useState` for what a customer types or chooses outside a form. It returns to the first value when
 * the customer leaves, since the screen can stay mounted.
 */
export function useCustomerState<Value>(): ReturnType<typeof useState<Value>>;
export function useCustomerState<Value>(
  first: Value,
): [value: Value, setValue: Dispatch<SetStateAction<Value>>];
export function useCustomerState<Value>(first?: Value) {
  const [initial] = useState(() => first);
  const [value, setValue] = useState(initial);
  useEffect(() => onCustomerLeft(() => setValue(() => initial)), [initial]);
  return [value, setValue];
}
