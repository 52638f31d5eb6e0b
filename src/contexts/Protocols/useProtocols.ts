import type { ProtocolId } from '@/services/tickets/protocolRecords';
import { createCustomerStore } from '@/stores/createCustomerStore';

interface ProtocolsState {
  /** The tickets whose status changed in the last completed check. */
  changedProtocols: ProtocolId[];
}

export const useProtocols = createCustomerStore<ProtocolsState>({ changedProtocols: [] });

export const clearChangedProtocols = () => useProtocols.setState({ changedProtocols: [] });

let runCounter = 0;

/** A run that sees this number change publishes and stores nothing. */
export const currentRunNumber = () => runCounter;

export function stopRuns(): void {
  runCounter += 1;
  clearChangedProtocols();
}
