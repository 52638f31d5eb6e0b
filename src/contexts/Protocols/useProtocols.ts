import type { ProtocolId, ProtocolRecord } from '@/services/tickets/protocolRecords';
import { createCustomerStore } from '@/stores/createCustomerStore';

interface ProtocolsState {
  /** The tickets of the last completed check, as received. */
  protocols: ProtocolRecord[];
  /** The tickets whose status changed in that check. */
  changedProtocols: ProtocolId[];
  isLoading: boolean;
}

export const useProtocols = createCustomerStore<ProtocolsState>({
  protocols: [],
  changedProtocols: [],
  isLoading: false,
});

export const clearChangedProtocols = () => useProtocols.setState({ changedProtocols: [] });

let runCounter = 0;

/** A run that sees this number change publishes and stores nothing. */
export const currentRunNumber = () => runCounter;

export function stopRuns(fields?: Partial<ProtocolsState>): void {
  runCounter += 1;
  useProtocols.setState({ changedProtocols: [], isLoading: false, ...fields });
}
