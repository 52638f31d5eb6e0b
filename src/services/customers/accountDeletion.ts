import { apiClient } from '../http/apiClient';
import { checkFailedWrite } from '../http/checkFailedWrite';
import { id, list, read, record, text, type ValueOf } from '../http/read';
import { type CustomerRecord, masterDataService } from './masterData';
import { environmentConstants } from '@/config/environmentConstants';

const { ADMIN_API } = environmentConstants;

const deletionReason = record({ id, title: text }, 'id', 'title');
export type AccountDeletionReason = ValueOf<typeof deletionReason>;

export async function fetchReasons(): Promise<AccountDeletionReason[]> {
  const { data } = await apiClient.get(`${ADMIN_API}/account-delete`);
  return read(record({ order_array: list(deletionReason) }), data).order_array ?? [];
}

/** Posts the reason, if one was chosen, and then deletes the customer's record. */
export async function deleteAccount(
  { id: customerId, email }: CustomerRecord,
  reason?: AccountDeletionReason,
): Promise<void> {
  if (!customerId) throw new Error('The customer record has no id');
  if (reason) {
    const answer = { reason_id: reason.id, user_email: email };
    await apiClient.post(`${ADMIN_API}/account-delete/answer`, answer);
  }
  try {
    await masterDataService.deleteDocumentEntityV2(customerId);
  } catch (error) {
    // The record may be gone although the response was lost; every retry would then get a 404.
    await checkFailedWrite(
      error,
      async () => email && !(await masterDataService.hasDocumentByEmail(email)),
    );
  }
}
