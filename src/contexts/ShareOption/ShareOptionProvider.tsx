import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

/** The record of the product that the header's share icon shares; only its id is read. */
export interface ShareOption {
  productId?: string;
  link?: string;
  linkText?: string;
}

interface Setters {
  setInitialLink: (productId: string) => void;
  setOptionShare: (product: ShareOption) => void;
}

const SettersContext = createContext<Setters>({
  setInitialLink: () => {},
  setOptionShare: () => {},
});
const InitialLinkContext = createContext('');
const OptionContext = createContext<ShareOption>({});

/** Three contexts, so that a product card, which only sets, isn't drawn again by each change. */
export function ShareOptionProvider({ children }: { children: ReactNode }) {
  const [initialLink, setInitialLink] = useState('');
  const [option, setOptionShare] = useState<ShareOption>({});
  const setters = useMemo(() => ({ setInitialLink, setOptionShare }), []);
  return (
    <SettersContext value={setters}>
      <InitialLinkContext value={initialLink}>
        <OptionContext value={option}>{children}</OptionContext>
      </InitialLinkContext>
    </SettersContext>
  );
}

export const useShareOption = () => useContext(SettersContext);

/** The product id of the link that launched the app, or an empty text. */
export const useInitialLink = () => useContext(InitialLinkContext);

export const useOptionShare = () => useContext(OptionContext);
