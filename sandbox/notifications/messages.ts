/*
 * Lists, marks and deletes messages in the shared `state.messages`. Every route goes through
 * `ownedBy`, so a message is found only together with its owner's e-mail.
 */
import { Hono } from 'hono';
import type { NotificationsState } from './state.ts';

/** The in-app messages of the admin back end. */
export function messages(state: NotificationsState): Hono {
  const ownedBy = (user: unknown) =>
    state.messages.filter((each) => each.user.toLowerCase() === String(user).toLowerCase());
  // An id from the path is text while a stored one may be a number, hence the comparison as
  // strings.
  const select = (user: unknown, ids: unknown[]) =>
    ownedBy(user).filter(({ id }) => ids.map(String).includes(String(id)));
  // Changes the shared array in place. `gone` must be a separate array of its own elements, as
  // `select` returns.
  const remove = (gone: NotificationsState['messages']) =>
    gone.forEach((each) => state.messages.splice(state.messages.indexOf(each), 1));

  return new Hono()
    .get('/messages/user/:email', (c) => c.json(ownedBy(c.req.param('email'))))
    .put('/messages/:id/:action', async (c) => {
      const { id, action } = c.req.param();
      const [message] = select((await c.req.json()).user, [id]);
      if (!message || !['read', 'delete'].includes(action)) {
        return c.json({ message: 'Mensagem não encontrada' }, 404);
      }
      if (action === 'read') message.read = true;
      else remove([message]);
      return c.body(null, 204);
    })
    .delete('/messages/user/deleteMany', async (c) => {
      const { user, ids } = await c.req.json();
      if (!user || !Array.isArray(ids)) return c.json({ message: 'Dados inválidos' }, 400);
      // Ids that match no message of this user are skipped, and the answer is still 204.
      remove(select(user, ids));
      return c.body(null, 204);
    });
}
