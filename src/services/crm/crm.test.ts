/*
 * Checks what the CRM clients put on the wire: the signature goes into the body of a POST and into
 * the query of a GET.
 */
import { API_DITO_NOTIFICATION, API_DITO_USERS } from './crm';
import { buildSettings } from '@/config/environmentConstants';

const signature = {
  sha1_signature: buildSettings.CRM_SIGNATURE,
  platform_api_key: buildSettings.CRM_API_KEY,
};

test('every request is signed and carries no session data', async () => {
  const profile = { user_data: { name: 'Ana', email: 'ana@exemplo.com.br' } };
  await API_DITO_USERS.post('users/portal/12345678909/signup', profile);
  const [request] = sandbox.requests('POST /crm/users/portal/12345678909/signup');
  expect(JSON.parse(request!.body)).toEqual({ ...signature, ...profile });
  expect(request!.headers).not.toHaveProperty('authorization');

  // Only the recorded request matters here, so a rejection is swallowed.
  await API_DITO_NOTIFICATION.get('users/1', { params: { platform_api_key: 'own' } }).catch(
    () => 0,
  );
  // The caller's key replaces the signature's value but keeps its place in the query.
  expect(sandbox.requests()[1]!.route).toBe(
    `GET /crm-notifications/users/1?sha1_signature=${signature.sha1_signature}&platform_api_key=own`,
  );
});
