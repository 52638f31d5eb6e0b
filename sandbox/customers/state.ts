import { Attempts } from '../identity/attempts.ts';
import type { SearchIndex } from '../searchIndex.ts';
import { allCustomers } from './data/customers.ts';

export type Entity = 'CL' | 'AD';

export interface StoredRecord {
  id: string;
  [field: string]: unknown;
}

type Records = Record<Entity, StoredRecord[]>;

/** The initial customer ("CL") and address ("AD") records. */
function customerRecords(): Records {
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
  /** The records as they were before each recent change. */
  formerRecords: [] as { changedAt: number; records: Records }[],
  /** Why customers deleted their accounts. */
  deletionAnswers: [] as { reason_id: number; user_email: string }[],
  ageChecks: new Attempts(3, 24),
});

export type CustomersState = ReturnType<typeof createCustomersState> & { searchIndex: SearchIndex };

const missedChanges = ({ formerRecords, searchIndex }: CustomersState) =>
  formerRecords.filter(({ changedAt }) => searchIndex.misses(changedAt));

/** Call before a change of the records. */
export function keepForSearches(state: CustomersState): void {
  const records = structuredClone(state.records);
  state.formerRecords = [...missedChanges(state), { changedAt: Date.now(), records }];
}

/** The records as the searches find them. */
export const searchedRecords = (state: CustomersState): Records =>
  missedChanges(state)[0]?.records ?? state.records;
