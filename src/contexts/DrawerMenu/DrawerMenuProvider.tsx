import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { getMenuCategories, type MenuCategory } from '@/services/menuCategories';

/** The navigation of the drawer, as its panel is handed it. */
interface DrawerNavigation {
  navigate(name: string, params?: object): void;
  toggleDrawer(): void;
}

interface DrawerMenu {
  /** The shop's menu, empty until it is loaded. */
  categoriesMenu: MenuCategory[];
  /** Which menu the panel shows: "account", or with any other name that of the categories. */
  typeDrawer: string;
  navigationOption: Partial<DrawerNavigation>;
  setNavigationOption(navigation: DrawerNavigation): void;
  handleOpenDrawer(navigation: DrawerNavigation, type: string): void;
}

const DrawerMenuContext = createContext({} as DrawerMenu);

export const useDrawerMenu = () => useContext(DrawerMenuContext);

/** Loads the category tree, once for all screens that read it, and holds the drawer's state. */
export function DrawerMenuProvider({ children }: { children: ReactNode }) {
  const [categoriesMenu, setCategoriesMenu] = useState<MenuCategory[]>([]);
  const [typeDrawer, setTypeDrawer] = useState('account');
  const [navigationOption, setNavigationOption] = useState<Partial<DrawerNavigation>>({});

  useEffect(() => {
    // Without the tree its readers show no categories; there is nothing to tell the shopper here.
    getMenuCategories().then(setCategoriesMenu, () => {});
  }, []);

  const value = useMemo(
    () => ({
      categoriesMenu,
      typeDrawer,
      navigationOption,
      setNavigationOption,
      handleOpenDrawer(navigation: DrawerNavigation, type: string) {
        setTypeDrawer(type);
        // The panel draws the other menu before it comes into view.
        setTimeout(() => navigation.toggleDrawer(), 1);
      },
    }),
    [categoriesMenu, typeDrawer, navigationOption],
  );
  return <DrawerMenuContext value={value}>{children}</DrawerMenuContext>;
}
