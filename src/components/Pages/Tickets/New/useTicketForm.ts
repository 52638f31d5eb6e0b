/*
 * Holds the state of the new-ticket form: the contact fields, the request itself and the checks
 * that decide whether it can be sent. The customer's session data fills only contact fields that
 * are still empty, while a stored prefill replaces them with its own non-empty values. The order
 * list is loaded only to learn whether an order has to be chosen. The problem text is worked out
 * anew on each render from the watched values.
 */
import { useEffect } from 'react';
import { useWatch } from 'react-hook-form';
import {
  type Contact,
  CONTACT_FIELDS,
  contactOfCustomer,
  contactOfPrefill,
  fieldError,
} from './contactRules';
import { MAX_ATTACHMENTS, pickAttachments } from './pickAttachments';
import { useLogin } from '@/contexts/Login/loginSession';
import { getOrderList } from '@/services/orders/orders';
import { businessTypeOf } from '@/services/tickets/protocolRecords';
import type { FileUpload } from '@/services/tickets/protocolsServices';
import { getFaleConoscoPrefill } from '@/services/tickets/protocolsStorage';
import { useForm } from '@/stores/useForm';
import { useLoad } from '@/stores/useLoad';

/** What is cleared once the ticket has been created. */
const NO_REQUEST = { subject: '', order: '', description: '', attachments: [] as FileUpload[] };

export type TicketValues = Contact & typeof NO_REQUEST;
export type TicketForm = ReturnType<typeof useTicketForm>;

export function useTicketForm() {
  const userData = useLogin((session) => session.userData);
  const userLogin = useLogin((session) => session.userLogin);
  const userToken = useLogin((session) => session.userToken);
  const businessType = businessTypeOf(userData);

  const { control, getValues, setValue, reset, trigger } = useForm<TicketValues>({
    defaultValues: { ...contactOfCustomer(userData), ...NO_REQUEST },
    mode: 'onChange',
  });
  const values = useWatch({ control }) as TicketValues;

  useEffect(() => {
    const contact = contactOfCustomer(userData);
    // The `||` skips a field that already has a value, so a later change of `userData` does not
    // overwrite what the customer has typed.
    CONTACT_FIELDS.forEach((field) => getValues(field) || setValue(field, contact[field]));
    // A stored value can be refused too, and then nothing else says why the button is disabled.
    void trigger(CONTACT_FIELDS.filter((field) => getValues(field)));
  }, [userData, getValues, setValue, trigger]);

  const prefill = useLoad(getFaleConoscoPrefill, [businessType], {
    onSuccess(stored) {
      const contact = contactOfPrefill(stored ?? {}, businessType);
      CONTACT_FIELDS.forEach(
        (field) => contact[field] && setValue(field, contact[field], { shouldValidate: true }),
      );
    },
  });

  const canCheckOrders = Boolean(userLogin && userToken);
  // Without both credentials the loader is `false` instead of a function. The first page is
  // enough, as only `received` is read from the result.
  const orders = useLoad(canCheckOrders && (() => getOrderList(userLogin, userToken, 1)), [
    userLogin,
    userToken,
  ]);
  const hasOrders = Boolean(orders.data?.received);

  /** Why the form can't be sent yet, or ''. */
  function findProblem(): string {
    if (CONTACT_FIELDS.some((field) => fieldError(field, values[field], businessType))) {
      return 'Por favor, corrija os erros do formulário antes de continuar.';
    }
    if (!values.subject) return 'Por favor, selecione um assunto.';
    // As long as no order data is there, `hasOrders` is false and a missing order does not block
    // the form.
    return hasOrders && !values.order ? 'Por favor, selecione um pedido.' : '';
  }

  async function handleOpenGallery(): Promise<void> {
    const picked = await pickAttachments();
    // The list is read after the picker has returned, and earlier attachments come first. With a
    // limit of 3 and 2 present, the first of two new picks is kept and the second is cut off.
    setValue('attachments', [...getValues('attachments'), ...picked].slice(0, MAX_ATTACHMENTS));
  }

  return {
    control,
    values,
    setValue,
    businessType,
    purchaseType: prefill.data?.purchase_type?.trim() || null,
    hasOrders,
    isCheckingOrders: orders.isLoading,
    problem: findProblem(),
    handleOpenGallery,
    // `NO_REQUEST` is spread last, so the contact fields stay filled and only the request is
    // emptied.
    clearRequest: () => reset({ ...getValues(), ...NO_REQUEST }),
  };
}
