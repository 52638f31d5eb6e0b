import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { awaitsCancellation } from '../cancellation';
import { useIsBeingCancelled, useLateCancellation } from '../useCancellations';
import { createOrderDetails } from './createOrderDetails';
import type { ScreenParams } from '@/navigation/params';
import { clock } from '@/utils/clock';
import { useSubmit } from '@/stores/useSubmit';

const POLL_MS = 2000;

export function useOrderDetails(params: ScreenParams['myRequestProduct']) {
  const { orderId } = params;
  const details = useMemo(() => createOrderDetails(orderId), [orderId]);
  const { order, feed, hasFailed, isUnknown, canCancel, isCancelRequested } = useStore(
    details.store,
  );
  const { submit: cancelRequest, isSubmitting: isSending } = useSubmit(details.cancelRequest);

  // New parameters with the same id come from a notification about a change of this order.
  useEffect(() => details.open(), [details, params]);

  const isPolling = order !== undefined && awaitsCancellation(order, isCancelRequested);
  useFocusEffect(
    useCallback(
      () => (isPolling ? clock.every(POLL_MS, details.load) : undefined),
      [isPolling, details],
    ),
  );

  // Another order of this purchase may have been cancelled, or this one on an earlier visit.
  useLateCancellation(isPolling ? undefined : order, details.load);
  const isBeingCancelled = useIsBeingCancelled(orderId);

  return {
    order,
    feed,
    hasFailed,
    isUnknown,
    isPolling,
    canCancel: canCancel && !isBeingCancelled,
    isSending,
    cancelRequest,
    retry: details.load,
  };
}
