import type { Glyph } from '@/components/Shared/Icon';
import type { TabParams } from '@/navigation/params';

export interface TabItem {
  name: keyof TabParams;
  label: string;
  icon: Glyph;
  selectedIcon: Glyph;
  iconSize: number;
  /** The tab's first screen, which a tap always opens. Without one, a tap only changes the tab. */
  screen?: string;
}

/** The tabs that the bar shows, from left to right. */
export const TAB_ITEMS: TabItem[] = [
  {
    name: 'home',
    label: 'Início',
    icon: { set: 'community', name: 'home-outline' },
    selectedIcon: { set: 'community', name: 'home' },
    iconSize: 28,
    screen: 'initial',
  },
  {
    name: 'wishes',
    label: 'Favoritos',
    icon: { set: 'community', name: 'cards-heart-outline' },
    selectedIcon: { set: 'community', name: 'cards-heart' },
    iconSize: 26,
  },
  {
    name: 'chatStack',
    label: 'Atendimento',
    icon: { set: 'community', name: 'forum-outline' },
    selectedIcon: { set: 'community', name: 'forum' },
    iconSize: 26,
    screen: 'ChatDetail',
  },
  {
    name: 'notificationsStack',
    label: 'Notificações',
    icon: { set: 'community', name: 'bell-outline' },
    selectedIcon: { set: 'community', name: 'bell' },
    iconSize: 26,
    screen: 'Notifications',
  },
  {
    name: 'menu',
    label: 'Mais',
    icon: { set: 'feather', name: 'menu' },
    selectedIcon: { set: 'feather', name: 'menu' },
    iconSize: 26,
    screen: 'menu',
  },
];
