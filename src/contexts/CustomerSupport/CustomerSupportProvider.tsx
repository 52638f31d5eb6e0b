import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';

const CLOSED = { config: { isInAttendingTime: false, message: '' }, chatIsActive: false };

/** The attending hours of the portal chat. */
export const useCustomerSupport = create(() => CLOSED);

/** A failure counts as outside the attending hours. Never rejects. */
export async function loadConfig(): Promise<void> {
  try {
    const { getChatConfig } = await import('@/services/tickets/chatConfig');
    const config = await getChatConfig();
    useCustomerSupport.setState({ config, chatIsActive: config.isInAttendingTime });
  } catch {
    useCustomerSupport.setState(CLOSED);
  }
}

export function CustomerSupportProvider({ children }: { children: ReactNode }) {
  useEffect(() => () => useCustomerSupport.setState(CLOSED), []);
  return children;
}
