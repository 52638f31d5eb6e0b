import { useState } from 'react';

/**
 * A React key that changes when a mounted screen is opened again with new route parameters, for a
 * form that must start over at each opening.
 */
export function useOpeningKey(params: object | undefined): number {
  const [opening, setOpening] = useState({ params, key: 0 });
  if (opening.params !== params) setOpening({ params, key: opening.key + 1 });
  return opening.key;
}
