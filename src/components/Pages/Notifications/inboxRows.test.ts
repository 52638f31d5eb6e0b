/*
 * Tests the pure helpers of the inbox: merging and sorting rows, choosing an order's texts, and
 * the two text utilities. Nothing is mocked, so the expected titles also depend on the copy and
 * label utilities that `inboxRows` calls.
 */
import { inboxRows, keepHyphenatedWords, orderTexts, splitAtOrderNumbers } from './inboxRows';
import type { ProtocolNotification } from '@/services/notifications/localNotifications';
import type { OrderDetails, ProductNotification } from '@/services/notifications/inboxRecords';

/**
 * Entries are read by default, so an unread row in a test has to get that state from somewhere
 * else, such as a local match.
 */
const entry = (fields: Partial<ProductNotification>) =>
  ({ title: 'Aviso', description: '', isRead: true, ...fields }) as ProductNotification;

test('a ticket change that both sides report is one row, unread while either is', () => {
  const local = (id: string, status: string, createdAt: string) =>
    ({
      id,
      protocolId: 123,
      description: `O protocolo 123 teve o seu status alterado Novo para ${status}`,
      createdAt,
      isRead: false,
    }) as ProtocolNotification;
  // Entry `a` and the local `same` report one change although one writes "Concluído." and the
  // other "Concluido", so the comparison must tolerate the accent and the full stop. `other` names
  // a different status and keeps its own row.
  const { orders, tickets } = inboxRows(
    [
      entry({
        id: 'a',
        description: 'Protocolo 123 mudou para Concluído.',
        createdAt: '2025-01-02',
      }),
      entry({ id: 'b', description: 'Seu pedido chegou', createdAt: '2025-01-01' }),
    ],
    [local('same', 'Concluido', '2025-01-01'), local('other', 'Aberto', '2025-01-03')],
  );
  expect(orders).toMatchObject([{ id: 'b' }]);
  // Newest first: `other` is from 3 January, and the merged row keeps the remote date, 2 January.
  // It is unread because of `same` alone, as `a` is read.
  expect(tickets).toMatchObject([
    { key: 'local-other' },
    { key: 'product-a', isRead: false, localMatches: [{ id: 'same' }] },
  ]);
});

// A known status wins over the label: `payment-pending` keeps its title although the label speaks
// of an expired deadline. With `other` the label decides, and "Cancelado: boleto expirado" is
// titled as an expired deadline, not as a cancellation.
test.each([
  ['payment-pending', 'Prazo de pagamento encerrado', 'Aguardando a confirmação do pagamento'],
  ['other', 'Pagamento não aprovado', 'Não foi possível aprovar o pagamento'],
  ['other', 'Pagamento Aprovado', 'Pagamento confirmado!'],
  ['other', 'Cancelado: boleto expirado', 'Prazo de pagamento encerrado'],
  ['other', 'Saiu para entrega', 'Saiu para entrega.'],
  ['other', 'Problema na entrega', 'Estamos acompanhando sua entrega'],
  ['ready-for-invoicing', '', 'Estamos preparando seu pedido'],
  ['invoiced', 'Faturado', 'Seu pedido está a caminho!'],
  ['canceled', '', 'Pedido cancelado'],
])('status %s with the label "%s" is titled "%s"', (status, statusDescription, title) => {
  const orderDetails = { status, statusDescription } as OrderDetails;
  expect(orderTexts(entry({ productId: '15-01', orderDetails }))).toEqual({
    title,
    description: expect.stringContaining(' #15-01'),
  });
});

test('a status without texts of its own replaces the outdated one in the description', () => {
  // The replacement runs from after "Status " up to the next full stop, so "Aguardando Pagamento"
  // is swapped and ". Obrigado." stays.
  const orderDetails = { status: 'x', statusDescription: 'Pedido Autorizado' } as OrderDetails;
  const description = 'Seu pedido encontra-se com Status Aguardando Pagamento. Obrigado.';
  expect(orderTexts(entry({ description, orderDetails }))).toEqual({
    title: 'Pedido Autorizado',
    description: 'Seu pedido encontra-se com Status Pedido Autorizado. Obrigado.',
  });
});

test('only "#", an order group, a hyphen and digits make an order number', () => {
  // The text starts with an order number, hence the empty first segment, which keeps the order
  // numbers at odd positions. "#16" lacks the hyphen, "#top-10" has no digit before it, and
  // "17-01" lacks the "#".
  expect(splitAtOrderNumbers('#15-01, #v90nrvs-02, #16, #top-10 e 17-01')).toEqual([
    ...['', '#15-01', ', ', '#v90nrvs-02'],
    ', #16, #top-10 e 17-01',
  ]);
});

test('a hyphen between letters does not break the line', () => {
  // In "x-y-z" the first match uses up the "y", so the second hyphen stays as it is. Hyphens
  // between digits are left alone too.
  expect(keepHyphenatedWords('e-mail x-y-z 1-2')).toBe('e\u2011mail x\u2011y-z 1-2');
});
