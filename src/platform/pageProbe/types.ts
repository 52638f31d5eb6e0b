/** Whether an outside page is there, before the shopper is sent to it. It never fails. */
export type PageProbe = (address: string) => Promise<boolean>;
