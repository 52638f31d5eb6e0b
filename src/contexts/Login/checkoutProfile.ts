import { updateAddress } from './addresses';
import { fetchUserDataObj } from './customerRecord';
import { apiClient } from '@/services/http/apiClient';
import {
  addresses,
  createdId,
  masterDataService,
  type AddressRecord,
  type CustomerRecord,
} from '@/services/customers/masterData';
import { postedRecord, read, record, text, type ValueOf } from '@/services/http/read';
import { pathSegment } from '@/utils/pathSegment';

/** The platform's checkout profile of an e-mail. */
const checkoutProfile = record({
  userProfile: postedRecord({
    document: text,
    email: text,
    firstName: text,
    lastName: text,
    phone: text,
  }),
  availableAddresses: addresses,
});
type CheckoutProfile = ValueOf<typeof checkoutProfile>;

/** Null for an e-mail without a profile. An error is returned, not thrown. */
export async function getUserCheckout(email: string): Promise<CheckoutProfile | null | Error> {
  try {
    const url = `/api/checkout/pub/profiles?email=${pathSegment(email)}`;
    const profile = read(checkoutProfile, (await apiClient.get(url)).data || {});
    return profile.userProfile ? profile : null;
  } catch (error) {
    return error as Error;
  }
}

const copied = (address: AddressRecord, at: number): AddressRecord => ({
  addressName: `Endereço ${at + 1}`,
  addressType: address.addressType,
  city: address.city,
  complement: address.complement,
  country: address.country,
  neighborhood: address.neighborhood,
  number: address.number,
  postalCode: address.postalCode,
  receiverName: address.receiverName,
  reference: address.reference,
  state: address.state,
  street: address.street,
});

/** Creates the customer record and addresses from a checkout profile. */
export async function saveUserDataFromCheckout({
  userProfile,
  availableAddresses = [],
}: CheckoutProfile): Promise<CustomerRecord | null | undefined | Error> {
  if (!userProfile) return null;
  try {
    const { document, email, firstName, lastName, phone } = userProfile;
    const customer = { document, email, firstName, lastName, phone };
    const userId = createdId(await masterDataService.sendDocumentEntity(customer, 'CL'));
    await Promise.all(
      availableAddresses.map(copied).map((address) => updateAddress({ ...address, userId })),
    );
    return await fetchUserDataObj(email ?? '');
  } catch (error) {
    return error as Error;
  }
}
