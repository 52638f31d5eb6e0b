/** Whether an outside page is reachable. Never rejects. */
export type PageProbe = (address: string) => Promise<boolean>;
