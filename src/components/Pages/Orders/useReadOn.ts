import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { createRetryTimer } from '@/utils/retry';

/**
 * Calls `read` again and again, with growing pauses and for some minutes, while the screen is focused
 * and `awaited` is truthy. Another value starts over.
 */
export function useReadOn(awaited: unknown, read: () => unknown): void {
  useFocusEffect(
    useCallback(() => {
      if (!awaited) return;
      const timer = createRetryTimer();
      timer.plan(function readOn() {
        void read();
        timer.plan(readOn);
      });
      return timer.reset;
    }, [awaited, read]),
  );
}
