import { handleRequestError } from '@/components/Shared/messages';
import type { CustomerRecord } from '@/services/customers/masterData';
import { checkCPF } from '@/services/customers/signUp';
import { useLoad } from '@/stores/useLoad';
import { differs } from '@/utils/differs';
import { extractNumbers } from '@/utils/formatters';
import { validateCPF } from '@/utils/validators';

/** Checks whether a typed CPF belongs to another customer. The form's rules reject invalid ones. */
export function useCpfCheck(typed: string, { document, email }: CustomerRecord) {
  const cpf = extractNumbers(typed);
  const needsCheck = validateCPF(cpf) && cpf !== extractNumbers(document);
  const { data, error, reload } = useLoad(needsCheck && (() => checkCPF(cpf)), [cpf], {
    onError: () => handleRequestError('Erro ao validar CPF. Tente novamente mais tarde.'),
  });
  // The customer's own record holds the CPF too after a save whose response was lost.
  const isTaken = data === true || Boolean(data?.some((found) => differs(found.email, email)));
  return {
    isTaken,
    /** Also true while the check runs and after it failed. */
    blocksSaving: needsCheck && (!data || isTaken),
    retryIfFailed: () => void (error && reload()),
  };
}
