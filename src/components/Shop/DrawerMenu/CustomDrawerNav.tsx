import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { useEffect, useState } from 'react';
import { setNavigationOption } from '@/contexts/DrawerMenu/DrawerMenuProvider';
import { useLoad } from '@/stores/useLoad';

/** The root drawer's content. No control opens the drawer, so its menus load on first opening. */
export function CustomDrawerNav({ navigation, state }: DrawerContentComponentProps) {
  useEffect(() => setNavigationOption(navigation), [navigation]);

  const isOpen = state.history.some(({ type }) => type === 'drawer');
  const [isBuilt, setIsBuilt] = useState(isOpen);
  if (isOpen && !isBuilt) setIsBuilt(true);
  const { data: panel } = useLoad(isBuilt && (() => import('./DrawerPanel')), []);
  return panel && <panel.DrawerPanel />;
}
