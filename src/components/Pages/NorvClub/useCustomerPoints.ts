/*
 * Loads the club balance for an e-mail and enrols a customer who is not a member yet, then exposes
 * the result under the names that the points header reads.
 */
import { handleRequestError } from '@/components/Shared/messages';
import { createCustomer, getCustomerPoints } from '@/services/club/norvClub';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useLoad } from '@/stores/useLoad';

/** Reads the balance. A customer who is no member yet is enrolled, which can bring points. */
async function readPoints(email: string) {
  // Taken before the first await, so that the later checks compare with the customer for whom this
  // read began.
  const isSameCustomer = sameCustomer();
  const points = await getCustomerPoints(email);
  // After a change of customer the enrolment is skipped, since it would act for someone who has
  // left.
  if (points.CustomerExists || !isSameCustomer()) return points;
  try {
    await createCustomer(email);
  } catch {
    if (isSameCustomer()) {
      handleRequestError('Ocorreu um erro ao registrar usuário no Norv Club');
    }
    // A failed enrolment still yields the first answer, so the load itself does not fail.
    return points;
  }
  // The second read picks up points granted by the enrolment. If it fails, the first answer stands
  // in.
  return getCustomerPoints(email).catch(() => points);
}

export function useCustomerPoints(email: string) {
  // An empty e-mail passes false instead of a loader, so nothing is read for a guest.
  const points = useLoad(email !== '' && (() => readPoints(email)), [email], {
    forCustomer: true,
    onError: () => handleRequestError('Ocorreu um erro ao buscar os dados do usuário'),
  });
  return {
    customerData: points.data,
    isLoading: points.isLoading,
    hasFailed: Boolean(points.error),
    handleCustomerData: points.reload,
  };
}
