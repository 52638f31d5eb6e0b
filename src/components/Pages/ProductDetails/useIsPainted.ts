import { startTransition, useEffect, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

/** False until the first paint, so that lower content and secondary requests do not delay it. */
export function useIsPainted(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => afterPaint(() => startTransition(() => setIsPainted(true))), []);
  return isPainted;
}
