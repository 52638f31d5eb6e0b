/*
 * Checks that sending form answers rejects on an HTML body even when the status is 200.
 */
import { sendFormAnswers } from './forms';

test('an HTML page in response to the answers means that they were not saved', async () => {
  const answers = { name: 'Ana', email: 'ana@exemplo.com.br', phone_number: '(11) 98765-4321' };
  sandbox.fault('/answers', { status: 200, body: '<html></html>', times: 1 });
  await expect(sendFormAnswers('clube-beta', answers)).rejects.toThrow('HTML');
  // The fault applies once, so this repeat goes through.
  await sendFormAnswers('clube-beta', answers);
});
