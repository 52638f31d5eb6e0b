import { sameVisitor } from '../session/currentCustomer';
import { isResponseLost, isTimeOut } from './isResponseLost';
import { retry } from '@/utils/retry';

/** The platform's searches show a change seconds late. */
const REPEATED_CHECKS = 3;

/**
 * For a write that failed with `error` and may have taken effect all the same. Resolves to what
 * `check` finds, and rejects with `error` when it finds nothing. Without a response to the write, the
 * check is repeated, unless the customer leaves or the check times out, too.
 */
export async function checkFailedWrite<Found>(
  error: unknown,
  check: () => Promise<Found | undefined | null | false>,
): Promise<Found> {
  const isSameVisitor = sameVisitor();
  let isHanging = false;
  const find = async () => {
    const isWorthwhile = isSameVisitor() && !isHanging;
    const found =
      isWorthwhile && (await check().catch((failure) => void (isHanging = isTimeOut(failure))));
    if (!found) throw error;
    return found;
  };
  return retry(find, isResponseLost(error) ? REPEATED_CHECKS : 0);
}
