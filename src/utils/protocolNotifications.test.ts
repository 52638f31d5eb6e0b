import { countAdditionalUnreadLocalProtocols } from './protocolNotifications';

const local = {
  protocolId: 123,
  description: 'O protocolo 123 teve o seu status alterado Aberto para Concluído',
};
const remote = { description: 'Seu Protocolo 123 mudou para CONCLUIDO. ' };

test.each([
  ['without back-end notifications', local, undefined, 1],
  ['read', { ...local, isRead: true }, undefined, 0],
  ['duplicated by the back end', local, [remote], 0],
  ['whose duplicate is read', local, [{ ...remote, isRead: true }], 1],
  ['with a read and an unread duplicate', local, [{ ...remote, isRead: true }, remote], 1],
  ['another ticket', local, [{ description: 'Protocolo 12 mudou para Concluído' }], 1],
  ['another status', local, [{ description: 'Protocolo 123 mudou para Aberto' }], 1],
  ['the ticket as the id', local, [{ productId: '123', description: 'Novo status Concluído' }], 0],
  ['an order’s id', local, [{ productId: '123-01', description: 'Novo status Concluído' }], 1],
  ['no status at all', { ...local, description: 'x' }, [{ productId: '123' }], 1],
])('an unread local notification of a ticket change, %s', (_case, note, fromBackEnd, count) => {
  expect(countAdditionalUnreadLocalProtocols([note], fromBackEnd)).toBe(count);
});
