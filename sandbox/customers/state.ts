import { Attempts } from '../identity/attempts.ts';
import { allCustomers } from './data/customers.ts';

export type Entity = 'CL' | 'AD';

export interface StoredRecord {
  id: string;
  [field: string]: unknown;
}

/** The initial customer ("CL") and address ("AD") records. */
function customerRecords(): Record<Entity, StoredRecord[]> {
  return {
    CL: allCustomers.map(({ email, record }) => ({ ...record, email })),
    AD: allCustomers.flatMap(({ record, addresses }) =>
      addresses.map((address, at) => ({
        id: `${record.id}-${at + 1}`,
        userId: record.id,
        addressType: 'residencial',
        receiverName: `${record.firstName} ${record.lastName}`,
        country: 'BRA',
        ...address,
      })),
    ),
  };
}

export const createCustomersState = () => ({
  records: customerRecords(),
  /** Why customers deleted their accounts. */
  deletionAnswers: [] as { reason_id: number; user_email: string }[],
  ageChecks: new Attempts(3, 24),
});

export type CustomersState = ReturnType<typeof createCustomersState>;
