/**
 * Each call creates new, empty maps, so separate states share no entries.
 */
export const createCrmState = () => ({
  /** Both by CPF. */
  crm: { profiles: new Map<string, object>(), pushTokens: new Map<string, string>() },
});

export type CrmState = ReturnType<typeof createCrmState>;
