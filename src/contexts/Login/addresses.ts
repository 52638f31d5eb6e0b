import { useLoginSession, whileLoading } from './loginSession';
import { sameCustomer } from '@/services/session/currentCustomer';
import { createdId, masterDataService, type AddressRecord } from '@/services/masterData';
import { sendLog } from '@/services/sendLog';

const { getState, setState } = useLoginSession;

/** Replaces the address with the same id, or puts a new one first. */
function withAddress(list: AddressRecord[], saved: AddressRecord): AddressRecord[] {
  const isSaved = ({ id }: AddressRecord) => id !== undefined && id === saved.id;
  return list.some(isSaved) ? list.map((each) => (isSaved(each) ? saved : each)) : [saved, ...list];
}

/** Loads the customer's addresses. A failure keeps the current list. */
export async function refetchAllAddresses(): Promise<void> {
  const { userData } = getState();
  const { email, id: userId } = userData || {};
  if (!email) return;
  const isSameCustomer = sameCustomer();
  await whileLoading(async () => {
    const allAdresses = await masterDataService.getAllAddressesByEmail(email);
    if (!isSameCustomer()) return;
    const [first] = allAdresses;
    setState({
      allAdresses,
      adressUserData: first ? { ...first, userId, addressName: 'Casa' } : {},
      zipCode: first?.postalCode ?? '',
    });
  }).catch(() => undefined);
}

export async function updateAddress(address: AddressRecord): Promise<void> {
  const isSameCustomer = sameCustomer();
  try {
    const answer = await masterDataService.updateDocumentEntity(address, 'AD');
    const saved = { ...address, id: address.id || createdId(answer) };
    if (!isSameCustomer()) return;
    setState(({ allAdresses }) => ({ allAdresses: withAddress(allAdresses, saved) }));
  } catch (error) {
    sendLog(error, 'Cadastro de Endereço APP');
    throw error;
  }
}

export async function deleteAddress(id: string): Promise<void> {
  await masterDataService.deleteDocumentEntity(id, 'AD');
  await refetchAllAddresses();
}
