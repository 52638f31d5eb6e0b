import { customers } from '../customers/data/customers.ts';

test('lists a customer’s orders and finds each by its number', async () => {
  const { email } = customers.manyOrders;
  const token = sandbox.state.sessions.start(email);
  const ask = async (path: string) => {
    const answer = await fetch(sandbox.origin + path, {
      headers: { authorization: `Bearer ${token}` },
    });
    return answer.json();
  };
  const { list, paging } = await ask(`/admin/orders/${email}`);
  expect(paging).toEqual({ total: 13, pages: 3 });
  const order = await ask(`/proxy/api/oms/pvt/orders/${list[0].orderId}`);
  expect(order.value).toBe(list[0].totalValue);
  expect(order.value).toBeGreaterThan(0);
  expect(order.items[0].name).toMatch(/\w/);
});
