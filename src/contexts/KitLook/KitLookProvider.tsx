import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import type { KitLookItem } from '@/services/catalogue/kits';

type Entry = { id?: string | number };
type Father = { productId?: string };

const INITIAL = {
  isKitLook: false,
  isLoadingKitLook: false,
  kitLookData: [] as KitLookItem[],
  kitLookCart: [] as Entry[],
  loadCheckbox: [{ isChecked: false }],
  father: {} as Father,
};

type State = typeof INITIAL;

function useKitState() {
  const [state, setState] = useState(INITIAL);
  return useMemo(() => {
    const change = (work: (before: State) => Partial<State>) =>
      setState((before) => ({ ...before, ...work(before) }));
    const set =
      <Key extends keyof State>(key: Key) =>
      (value: State[Key]) =>
        change(() => ({ [key]: value }));
    const { father: _father, ...fields } = state;
    return {
      ...fields,
      setKitLook: set('isKitLook'),
      setLoadingKitLook: set('isLoadingKitLook'),
      handleAddKitlookData: set('kitLookData'),
      setLoadCheckbox: set('loadCheckbox'),
      clearLoadCheckbox: () => set('loadCheckbox')(INITIAL.loadCheckbox),
      addProductKitLook: (entries: Entry[]) =>
        change(({ kitLookCart }) => ({ kitLookCart: [...kitLookCart, ...entries] })),
      removeProductKitLook: (item: Entry) =>
        change(({ kitLookCart }) => ({
          kitLookCart: kitLookCart.filter(({ id }) => id !== item.id),
        })),
      addFatherProduct: set('father'),
      /** Removing the kit's main product also empties the kit cart. */
      removeFatherProduct: ({ productId }: Father) =>
        change(({ father }) =>
          father.productId === productId ? { father: {}, kitLookCart: [] } : {},
        ),
    };
  }, [state]);
}

const KitLookContext = createContext<ReturnType<typeof useKitState> | []>([]);

/** An app-wide kit state. No screen reads it: the product page keeps its own, see `useKitlook`. */
export const KitLookProvider = ({ children }: { children: ReactNode }) => (
  <KitLookContext value={useKitState()}>{children}</KitLookContext>
);

/** An empty list outside the provider. */
export const useKitLookContext = () => useContext(KitLookContext);
