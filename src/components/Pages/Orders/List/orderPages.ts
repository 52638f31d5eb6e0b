import { useLoginSession } from '@/contexts/Login/loginSession';
import { CustomerLeftError } from '@/services/http/customerRequest';
import type { OrderListEntry } from '@/services/orders/orderRecords';
import { getOrderList } from '@/services/orders/orders';
import { createPages, type Pages } from '@/stores/createPages';

const PAGE_SIZE = 5;

/** An incomplete order is hidden, unless its Pix or wallet payment can still arrive. */
export const isShownInList = ({ orderIsComplete, paymentNames = '' }: OrderListEntry) =>
  orderIsComplete !== false || /pix|ame\s?digital/i.test(paymentNames);

const timeOf = ({ creationDate = '' }: OrderListEntry) => Date.parse(creationDate) || 0;

export const newestFirst = (orders: OrderListEntry[]) =>
  [...orders].sort((a, b) => timeOf(b) - timeOf(a));

export const isBusy = ({ isLoading, isLoadingMore, isReloading }: Pages<OrderListEntry>) =>
  isLoading || isLoadingMore || isReloading;

async function requestPage(login: string, page: number) {
  const { userToken } = useLoginSession.getState();
  try {
    return await getOrderList(login, userToken, page);
  } catch (error) {
    // The refusal of a replaced token must not log the customer out.
    throw useLoginSession.getState().userToken === userToken ? error : new CustomerLeftError();
  }
}

/** One customer's orders. A page on which every order is hidden is followed by the next at once. */
export function createOrderPages(login: string) {
  const isHiddenPage = new Map<number, boolean>();
  const store = createPages<OrderListEntry>(
    async (page) => {
      const { list, received } = await requestPage(login, page);
      const items = list.filter(isShownInList);
      isHiddenPage.set(page, !items.length);
      return { items, isLast: received < PAGE_SIZE };
    },
    { keyOf: ({ orderId }) => orderId, forCustomer: true },
  );
  store.subscribe((state) => {
    if (isHiddenPage.get(state.pages) && !isBusy(state) && !state.error) void state.loadNext();
  });
  return store;
}
