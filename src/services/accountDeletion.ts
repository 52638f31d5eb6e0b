import { cleanRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { type CustomerRecord, masterDataService } from './masterData';
import { environmentConstants } from '@/config/environmentConstants';

const { ADMIN_API } = environmentConstants;

export interface AccountDeletionReason {
  id: string | number;
  title: string;
}

interface AccountDeletionReasons {
  order_array?: AccountDeletionReason[];
}

export async function fetchReasons(): Promise<AccountDeletionReason[]> {
  const { data } = await apiClient.get(`${ADMIN_API}/account-delete`);
  return recordsWith(cleanRecord<AccountDeletionReasons>(data).order_array, 'id', 'title');
}

/** Posts the reason, if one was chosen, and then deletes the customer's record. */
export async function deleteAccount(
  { id, email }: CustomerRecord,
  reason?: AccountDeletionReason,
): Promise<void> {
  if (!id) throw new Error('The customer record has no id');
  if (reason) {
    const answer = { reason_id: reason.id, user_email: email };
    await apiClient.post(`${ADMIN_API}/account-delete/answer`, answer);
  }
  try {
    await masterDataService.deleteDocumentEntityV2(id);
  } catch (error) {
    // The record may be gone although the response was lost; every retry would then get a 404.
    if (!email || (await masterDataService.hasDocumentByEmail(email))) throw error;
  }
}
