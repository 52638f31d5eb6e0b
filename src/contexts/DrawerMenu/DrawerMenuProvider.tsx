import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import type { navigate } from '@/navigation/navigationRef';
import { getMenuCategories, type MenuCategory } from '@/services/catalogue/menuCategories';
import { useLoad } from '@/stores/useLoad';
import { clock } from '@/utils/clock';

/** The navigation object that React Navigation passes to the drawer's panel. */
interface DrawerNavigation {
  navigate: typeof navigate;
  toggleDrawer(): void;
}

interface DrawerMenu {
  /** The category tree. Empty until it has loaded, and after a failed load. */
  categoriesMenu: MenuCategory[];
  isLoadingCategories?: boolean;
  /** Loads the tree again. Set only after a failed load. */
  retryCategories?(): void;
  /** "account" shows the account menu; any other value shows the category menu. */
  typeDrawer: string;
  navigationOption: Partial<DrawerNavigation>;
}

export const useDrawerMenu = create<DrawerMenu>(() => ({
  categoriesMenu: [],
  typeDrawer: 'account',
  navigationOption: {},
}));

const { setState, getInitialState } = useDrawerMenu;

export const setNavigationOption = (navigationOption: DrawerNavigation) =>
  setState({ navigationOption });

export function handleOpenDrawer(navigation: DrawerNavigation, typeDrawer: string): void {
  setState({ typeDrawer });
  // Lets the panel render the requested menu before it slides in.
  clock.after(1, () => navigation.toggleDrawer());
}

/** Loads the category tree once for all screens. */
export function DrawerMenuProvider({ children }: { children: ReactNode }) {
  const { error, isLoading, reload } = useLoad(getMenuCategories, [], {
    onSuccess: (categoriesMenu) => setState({ categoriesMenu }),
  });
  useEffect(
    () => setState({ isLoadingCategories: isLoading, retryCategories: error ? reload : undefined }),
    [error, isLoading, reload],
  );
  useEffect(() => () => setState(getInitialState(), true), []);
  return children;
}
