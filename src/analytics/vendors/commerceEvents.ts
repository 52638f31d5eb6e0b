import { recordCall } from './calls';

/** Shop analytics: events with a name and flat parameters. */
export interface CommerceEvents {
  log(event: string, parameters: Record<string, unknown>): Promise<void>;
}

export const commerceEvents: CommerceEvents = {
  log: async (event, parameters) => recordCall('commerceEvents.log', event, parameters),
};
