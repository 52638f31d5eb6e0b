import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';

/** The record of the product that the header's share icon shares; only its id is read. */
export interface ShareOption {
  productId?: string;
  link?: string;
  linkText?: string;
}

const useShareState = create(() => ({ initialLink: '', option: {} as ShareOption }));

const setInitialLink = (initialLink: string) => useShareState.setState({ initialLink });

export const setOptionShare = (option: ShareOption) => useShareState.setState({ option });

const setters = { setInitialLink, setOptionShare };

/** Clears both values when the offline screen replaces the provider tree. */
export function ShareOptionProvider({ children }: { children: ReactNode }) {
  useEffect(() => () => useShareState.setState(useShareState.getInitialState()), []);
  return children;
}

/** The setters only, so the caller does not re-render when a value changes. */
export const useShareOption = () => setters;

/** The product id of the link that launched the app, or an empty string. */
export const useInitialLink = () => useShareState(({ initialLink }) => initialLink);

export const useOptionShare = () => useShareState(({ option }) => option);
