/*
 * Runs the master-data service against the sandbox, with a customer logged in before each test.
 * Reads combine two sources: what the platform's search returns and the changes that the device
 * noted after its own successful writes. Several tests therefore edit the sandbox's records
 * directly or let its search index catch up, to tell which source an answer came from.
 */
import type { AxiosResponse } from 'axios';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { userTokenStore } from '../session/userTokenStore';
import { createdId, masterDataService } from './masterData';
import { clock } from '@/utils/clock';

const { adult, noOrders } = customers;

async function logIn({ email }: { email: string }) {
  await userTokenStore.saveToken(sandbox.state.sessions.start(email));
}

beforeEach(() => logIn(adult));

test('a customer’s record and addresses, with the session cookie', async () => {
  const record = await masterDataService.getDocuments(adult.email);
  expect(record).toMatchObject({ email: adult.email, firstName: 'Maria', tradeName: null });
  const [request] = sandbox.requests('CL/search');
  expect(request!.headers.cookie).toBe(`VtexIdclientAutCookie=${await userTokenStore.getToken()}`);

  const addresses = await masterDataService.getAllAddressesByEmail(adult.email);
  expect(addresses.map(({ userId }) => userId)).toEqual([record.id, record.id]);
});

test('an unknown e-mail has an empty record and triggers no address search', async () => {
  expect(await masterDataService.getDocuments('ninguem@exemplo.com.br')).toEqual({});
  expect(await masterDataService.getEnderecosByEmail('ninguem@exemplo.com.br')).toEqual([]);
  expect(sandbox.requests('AD/search')).toEqual([]);
});

test('a CPF is looked up by its digits, then formatted', async () => {
  // With the CPF stored formatted, the search by digits finds nothing and the second search has to
  // run.
  sandbox.state.records.CL[0]!.document = '529.982.247-25';
  const found = await masterDataService.hasDocumentByCPF('529.982.247-25');
  expect(found).toEqual([{ email: adult.email, document: '529.982.247-25' }]);
  // The route ends in the CPF and the query, so splitting at "/" and "?" leaves the CPF second
  // from the end.
  const looked = sandbox.requests('search/document').map(({ route }) => route.split(/[/?]/).at(-2));
  expect(looked).toContain('52998224725');
  expect(looked.at(-1)).toBe('529.982.247-25');
});

test('an address is created without an id and updated with the id it received', async () => {
  await logIn(noOrders);
  const address = { id: '', userId: noOrders.record.id, street: 'Rua da Praia', number: '5' };
  const id = createdId(await masterDataService.updateDocumentEntity(address, 'AD'));
  // An empty id counts as none: the record is posted as a new one, with the id removed.
  expect(JSON.parse(sandbox.requests('POST /proxy')[0]!.body)).not.toHaveProperty('id');

  await masterDataService.updateDocumentEntity({ ...address, id, number: '7' }, 'AD');
  const [saved] = await masterDataService.getAllAddressesByEmail(noOrders.email);
  // The address type was not in the record; every update adds it.
  expect(saved).toMatchObject({ id, number: '7', addressType: 'residencial' });

  await masterDataService.deleteDocumentEntity(id!, 'AD');
  expect(await masterDataService.getAllAddressesByEmail(noOrders.email)).toEqual([]);
});

test('an update whose response was lost is not hidden by the one before', async () => {
  const save = (firstName: string) =>
    masterDataService.updateDocumentEntity(
      { id: adult.record.id, email: adult.email, firstName },
      'CL',
    );
  const firstName = async () => (await masterDataService.getDocuments(adult.email)).firstName;
  await save('Mara');
  expect(await firstName()).toBe('Mara');

  // The platform saves "Marta" but the call rejects. The noted "Mara" must be forgotten then, or
  // it would keep covering the name that the search returns.
  sandbox.fault('PUT', { loseAnswer: true });
  await expect(save('Marta')).rejects.toThrow();
  sandbox.state.searchIndex.catchUp();
  expect(await firstName()).toBe('Marta');
});

test('a change from before the device’s clock was set back no longer hides what the search finds', async () => {
  const { id, email } = { ...adult.record, ...adult };
  await masterDataService.updateDocumentEntity({ id, email, firstName: 'Mara' }, 'CL');
  // Changes the record behind the service's back, so the search says "Marta" while the device
  // still has "Mara" noted.
  sandbox.state.records.CL[0]!.firstName = 'Marta';
  sandbox.state.searchIndex.catchUp();
  expect((await masterDataService.getDocuments(email)).firstName).toBe('Mara');
  // One hour back, which puts the noted change in the future.
  jest.spyOn(clock, 'now').mockReturnValue(clock.now() - 3_600_000);
  expect((await masterDataService.getDocuments(email)).firstName).toBe('Marta');
  jest.restoreAllMocks();
});

// `DocumentId` wins over the others, and the entity prefix is cut from `Id`, so "AD-7" gives "7".
// An empty body gives no id.
test.each([
  [{ DocumentId: '7', Id: 'AD-7' }, '7'],
  [{ id: '7' }, '7'],
  [{ Id: 'AD-7' }, '7'],
  ['', undefined],
])('the id in %j', (data, id) => {
  expect(createdId({ data } as AxiosResponse)).toBe(id);
});

test('a captive portal’s HTML counts as a failure, not as a record or a logout', async () => {
  sandbox.fault('GET', { status: 200, body: '<html>' });
  await expect(masterDataService.getDocuments(adult.email)).rejects.toThrow();
  await expect(masterDataService.hasDocumentByEmail(adult.email)).rejects.toThrow();
  await expect(masterDataService.getUserLogged()).rejects.toThrow();
});

// One case for each kind of write, since each has its own request and its own check for HTML.
test.each([
  ['creation', () => masterDataService.updateDocumentEntity({ street: 'Rua Nova' }, 'AD')],
  ['update', () => masterDataService.updateDocumentEntity({ id: 'cl-maria-1' }, 'AD')],
  ['deletion', () => masterDataService.deleteDocumentEntity('cl-maria-1', 'AD')],
  ['account deletion', () => masterDataService.deleteDocumentEntityV2('cl-maria')],
])('an HTML page with status 200 does not confirm the %s', async (_, write) => {
  sandbox.fault('/dataentities/', { status: 200, body: '<html>Entre na rede</html>' });
  await expect(write()).rejects.toThrow('HTML page');
});
