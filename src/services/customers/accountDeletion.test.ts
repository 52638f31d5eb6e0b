/*
 * Covers the three ways an account deletion can end: refused before any request, failed, and done
 * although the response was lost.
 */
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { deleteAccount } from './accountDeletion';

const { email, record } = customers.adult;
const DELETION = 'DELETE /admin/dataentities/CL/document/';

test('a record without an id sends nothing', async () => {
  await expect(deleteAccount({ email }, { id: 1, title: 'Outro' })).rejects.toThrow();
  // Not even the chosen reason is posted.
  expect(sandbox.requests('/admin/')).toEqual([]);
});

test('a refused deletion fails, and one whose response was lost succeeds', async () => {
  sandbox.fault(DELETION, { status: 500, times: 1 });
  await expect(deleteAccount({ email, id: record.id })).rejects.toThrow();

  // The customer's e-mail is no longer found, which confirms the deletion.
  sandbox.fault(DELETION, { loseAnswer: true, times: 1 });
  await deleteAccount({ email, id: record.id });
  expect(sandbox.state.records.CL.map(({ id }) => id)).not.toContain(record.id);
});
