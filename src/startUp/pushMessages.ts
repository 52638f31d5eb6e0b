import { markPage, navigate } from '@/navigation/navigationRef';
import { showDialog } from '@/platform/dialog';
import type { PushMessage } from '@/platform/notifications/types';
import { isPlainId } from '@/routes/readLink';
import { getPushedCategory, sendFCMToken } from '@/services/notifications/push';
import { refreshProductNotifications } from '@/stores/useNotificationsStore';
import { clock } from '@/utils/clock';

/** When a message has several of these fields, the first one wins. */
const TARGETS = ['collection', 'product', 'category', 'order'];

/** Keeps a stack's first screen below the one that is opened, so that Back has somewhere to go. */
const onTop = { initial: false };

async function openCategory(id: string): Promise<void> {
  const hasMovedOn = markPage();
  const category = await getPushedCategory(id).catch(() => undefined);
  if (!category?.Name || hasMovedOn()) return;
  const params = {
    item: { id, name: category.Name },
    hasChildren: category.HasChildren,
    isCategory: true,
    isMoreLink: false,
    itemTimeId: clock.now(),
  };
  navigate('home', { screen: 'ProductCategories', params, ...onTop });
}

function redirectTo(name?: string, id = ''): void {
  if (!isPlainId(id)) return;
  if (name === 'category') void openCategory(id);
  if (name === 'product') {
    navigate('home', { screen: 'ProductDetailsPage', params: { productId: id }, ...onTop });
  }
  if (name === 'collection') {
    navigate('home', { screen: 'CollectionsProducts', params: { id }, ...onTop });
  }
  if (name === 'order') {
    navigate('myRequests', { screen: 'myRequestProduct', params: { orderId: id }, ...onTop });
  }
}

/** Opens what a tapped message names. */
export function handleMessage({ data }: PushMessage): void {
  if (data.type === 'redirect') return redirectTo(data.name, data.id);
  const name = TARGETS.find((each) => data[each]);
  if (name === 'order') void refreshProductNotifications();
  if (name) redirectTo(name, data[name]);
}

export async function showInForeground(message: PushMessage): Promise<void> {
  const { title, body, data } = message;
  if (data.order) await refreshProductNotifications();
  if (!title && !body) return;
  const isActionable = data.type === 'redirect' || TARGETS.some((each) => data[each]);
  const buttons = [{ label: 'Cancelar' }, { label: 'Ver', onPress: () => handleMessage(message) }];
  showDialog({ title: title ?? '', text: body ?? undefined, ...(isActionable && { buttons }) });
}

/** `apiClient` reports a failure; the token is sent again at the next start. */
export const register = (token: string) => sendFCMToken(token).catch(() => {});
