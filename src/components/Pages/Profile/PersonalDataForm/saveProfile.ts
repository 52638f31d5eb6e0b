import { type ProfileValues, recordToSave } from './profileForm';
import { updateUserInsider } from '@/analytics/marketingBridge';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { customerRecordId, sessionRecord } from '@/contexts/Login/customerRecord';
import { updateUserData } from '@/contexts/Login/loginSession';
import { saveTokenDito, saveUserDataDito } from '@/services/crm/crm';
import { createdId, type CustomerRecord, masterDataService } from '@/services/customers/masterData';
import { sendLog } from '@/services/admin/sendLog';
import { sameCustomer } from '@/services/session/currentCustomer';
import { customerStore } from '@/services/session/customerStore';
import { extractNumbers } from '@/utils/formatters';

const LOG_TAG = 'Dados Pessoais';

/** Never rejects: a CRM failure must not stop the save. */
async function syncWithCrm(values: ProfileValues): Promise<void> {
  const cpf = extractNumbers(values.document);
  if (!cpf) return;
  const isSameCustomer = sameCustomer();
  try {
    const profile = await saveUserDataDito(values, cpf);
    await saveTokenDito(cpf);
    if (isSameCustomer()) await customerStore.set('LOGIN_DITO', JSON.stringify(profile ?? null));
  } catch (error) {
    sendLog(error, LOG_TAG);
  }
}

/** Saves the form, shows the outcome and resolves to whether it was saved. Never rejects. */
export async function saveProfile(values: ProfileValues, stored: CustomerRecord): Promise<boolean> {
  const isSameCustomer = sameCustomer();
  await syncWithCrm(values);
  try {
    // A record without a name must be completed: creating one would duplicate the e-mail.
    const record = recordToSave(values, { ...stored, id: await customerRecordId() });
    if (!isSameCustomer()) return false;
    const response = await masterDataService.updateDocumentEntity(record, 'CL');
    if (!isSameCustomer()) return false;
    handleRequestSuccess('Perfil salvo com sucesso!');
    // Without the id of a created record, the next save would create another one.
    const id = record.id ?? createdId(response);
    updateUserData(sessionRecord({ ...record, id }, values.email));
    void updateUserInsider(record);
    return true;
  } catch (error) {
    sendLog(error, LOG_TAG);
    handleRequestError('Ocorreu um erro inesperado! Por favor, tente novamente!');
    return false;
  }
}
