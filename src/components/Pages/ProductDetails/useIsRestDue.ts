import { startTransition, useEffect, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

/**
 * False while a page is drawn for the first time: what is seen first isn't kept waiting by what
 * stands further down.
 */
export function useIsRestDue(): boolean {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => afterPaint(() => startTransition(() => setIsDue(true))), []);
  return isDue;
}
