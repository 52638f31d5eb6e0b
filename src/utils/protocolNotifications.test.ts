import { countAdditionalUnreadLocalProtocols } from './protocolNotifications';

const noted = {
  protocolId: 123,
  description: 'O protocolo 123 teve o seu status alterado Aberto para Concluído',
};
const told = { description: 'Seu Protocolo 123 mudou para CONCLUIDO. ' };

test.each([
  ['told by nobody else', noted, undefined, 1],
  ['read', { ...noted, isRead: true }, undefined, 0],
  ['told by the back end too', noted, [told], 0],
  ['told and read there', noted, [{ ...told, isRead: true }], 1],
  ['read there first, then told again', noted, [{ ...told, isRead: true }, told], 1],
  ['another ticket', noted, [{ description: 'Protocolo 12 mudou para Concluído' }], 1],
  ['another status', noted, [{ description: 'Protocolo 123 mudou para Aberto' }], 1],
  ['the ticket as the id', noted, [{ productId: '123', description: 'Novo status Concluído' }], 0],
  ['an order’s id', noted, [{ productId: '123-01', description: 'Novo status Concluído' }], 1],
  ['no status at all', { ...noted, description: 'x' }, [{ productId: '123' }], 1],
])('an unread note of a ticket’s change, %s', (_case, note, fromBackEnd, count) => {
  expect(countAdditionalUnreadLocalProtocols([note], fromBackEnd)).toBe(count);
});
