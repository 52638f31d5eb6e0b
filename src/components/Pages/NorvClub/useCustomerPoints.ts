import { handleRequestError } from '@/components/Shared/messages';
import { createCustomer, getCustomerPoints } from '@/services/norvClub';
import { useLoad } from '@/stores/useLoad';

/** Reads the balance, and enrols once per read that says the customer is not a member. */
export function useCustomerPoints(email: string) {
  const points = useLoad(email !== '' && (() => getCustomerPoints(email)), [email], {
    forCustomer: true,
    onError: () => handleRequestError('Ocorreu um erro ao buscar os dados do usuário'),
  });
  const isNew = points.data?.CustomerExists === false;
  const enrolment = useLoad(isNew && (() => createCustomer(email)), [points.data], {
    onError: () => handleRequestError('Ocorreu um erro ao registrar usuário no Norv Club'),
  });

  return {
    customerData: points.data,
    isLoading: points.isLoading || enrolment.isLoading,
    hasFailed: Boolean(points.error),
    handleCustomerData: points.reload,
  };
}
