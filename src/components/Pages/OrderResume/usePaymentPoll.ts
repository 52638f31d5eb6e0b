/*
 * Checks a Pix or wallet payment while the screen has the focus, waiting ten seconds before each
 * check, then opens the order or reports that the time is up. `pollOf` turns the screen's params
 * into a deadline, a check and an expiry message, and `createRunner` drives these with one timer
 * at a time. The outcome lives in the runner, so losing the focus pauses the poll without
 * forgetting its result.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import type { AppNavigation, ScreenParams } from '@/navigation/params';
import { showDialog } from '@/platform/dialog';
import { isPixPaid, isWalletPaid } from '@/services/orders/paymentStatus';
import { clock } from '@/utils/clock';
import { PAYMENTS_ID } from '@/utils/payments';

const INTERVAL_MS = 10_000;
const MINUTE = 60_000;

type Params = ScreenParams['OrderResume'];

interface Poll {
  deadline: number;
  /** 'failed' ends the poll without a message. */
  check(): Promise<'paid' | 'unpaid' | 'failed'>;
  reportExpiry(): void;
}

/**
 * The deadline is fixed when the poll is built, so time spent away from the screen counts too.
 * Other payment types and missing ids give undefined, and then nothing is polled.
 */
function pollOf(params: Params, navigation: AppNavigation): Poll | undefined {
  const { type, paymentId, transactionId, statusUrl = '', paymentKey = '' } = params ?? {};
  const outcome = (isPaid: boolean) => (isPaid ? 'paid' : 'unpaid');
  if (type === PAYMENTS_ID.pix && paymentId && transactionId) {
    return {
      deadline: clock.now() + 30 * MINUTE,
      // A failed request counts as unpaid, so the poll tries again until the deadline.
      check: () => isPixPaid(transactionId, paymentId).then(outcome, () => 'unpaid'),
      reportExpiry: () =>
        showDialog({
          title: 'Tempo expirado',
          text: 'O tempo para pagamento via PIX expirou. Por favor, realize o pedido novamente.',
          buttons: [{ label: 'OK', onPress: () => navigation.goBack() }],
        }),
    };
  }
  if (type !== PAYMENTS_ID.ame || !paymentId) return undefined;
  const openCart = () =>
    navigation.navigate('checkout', {
      screen: 'CheckoutUserDataResume',
      params: { updateTime: clock.now() },
    });
  return {
    deadline: clock.now() + 5 * MINUTE,
    // Unlike with Pix, a rejected request ends the poll.
    check: () => isWalletPaid(statusUrl, paymentKey).then(outcome, () => 'failed'),
    reportExpiry: () =>
      showDialog({
        title: 'Pagamento Ame expirado!',
        text: 'O pagamento Ame expirou, realize novamente a solicitação de pagamento!',
        buttons: [{ label: 'Confirmar', onPress: openCart }],
      }),
  };
}

/** Returns the function that starts or resumes the poll, which in turn returns its pause. */
function createRunner({ deadline, check, reportExpiry }: Poll, onPaid: () => void) {
  // Kept across pauses: a payment found while paused opens the order at the next focus, and an
  // expiry isn't reported again.
  let state: 'paid' | 'unpaid' | 'failed' | 'expired' = 'unpaid';
  return () => {
    let isPaused = false;
    let cancelTimer = () => {};
    function next(): void {
      if (isPaused) return;
      if (state === 'paid') return onPaid();
      if (state !== 'unpaid') return;
      // Tested after 'paid', so a payment found by a check that ends past the deadline still opens
      // the order.
      if (clock.now() > deadline) {
        state = 'expired';
        return reportExpiry();
      }
      cancelTimer = clock.after(INTERVAL_MS, async () => {
        state = await check();
        next();
      });
    }
    next();
    return () => {
      isPaused = true;
      cancelTimer();
    };
  };
}

/** While the screen has the focus, polls a Pix or wallet payment and opens the order once paid. */
export function usePaymentPoll(params: Params): void {
  const navigation = useNavigation<AppNavigation>();
  // A new `params` object builds a new poll with a fresh deadline.
  const run = useMemo(() => {
    const poll = pollOf(params, navigation);
    const openOrder = () =>
      navigation.navigate('myRequests', {
        screen: 'myRequestProduct',
        params: { orderId: params?.orderId ?? '' },
      });
    return poll && createRunner(poll, openOrder);
  }, [params, navigation]);
  useFocusEffect(useCallback(() => run?.(), [run]));
}
