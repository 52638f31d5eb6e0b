import { createContext, useContext } from 'react';

interface AgeVerificationContextValue {
  /** Raises the dialog that tells the customer that his data must be confirmed. */
  openDivergenceModal(): void;
  /** An age dialog is on screen, or waits for the splash to end: other dialogs hold back. */
  isDialogVisible: boolean;
  /** Counts one more dialog as open; what it gives back counts it off again. */
  registerBlockingModal(): () => void;
}

/** How the age dialogs and all others take turns. Without a provider there are no age dialogs. */
export const AgeVerificationContext = createContext<AgeVerificationContextValue>({
  openDivergenceModal: () => {},
  isDialogVisible: false,
  registerBlockingModal: () => () => {},
});

export const useAgeVerification = () => useContext(AgeVerificationContext);
