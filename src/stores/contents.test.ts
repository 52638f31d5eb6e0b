import AsyncStorage from '@react-native-async-storage/async-storage';
import { useHome } from './useHome';
import { usePageContent } from './usePageContent';

const HOME = 'GET /admin/super-app/homes/active';
const PAGE = 'GET /admin/super-app/page-contents/';

const { fetchHome, fetchHomeData } = useHome.getState();
const { fetchPageContent } = usePageContent.getState();
const pageId = () => usePageContent.getState().pageContentObj.id;

test('a refreshed home keeps the blocks that have not changed', async () => {
  const home = (title: string) => ({
    status: 200,
    body: { id: 'h', components: [{ type: 'image_p' }, { type: 'showcase', title }] },
  });
  sandbox.fault(HOME, home('Antes'));
  await fetchHome();
  const before = useHome.getState().homeObj.components!;
  sandbox.fault(HOME, home('Depois'));
  await fetchHome();
  const after = useHome.getState().homeObj.components!;
  expect(after[0]).toBe(before[0]);
  expect(after[1]).toMatchObject({ title: 'Depois' });

  sandbox.fault(HOME, { status: 500 });
  await fetchHome();
  expect(useHome.getState().homeObj.id).toBeUndefined();
});

test('the first home shows, although a newer one has been requested', async () => {
  useHome.setState(useHome.getInitialState());
  const first = sandbox.hold(HOME, { times: 1 });
  const loading = fetchHome();
  await first.arrived;
  const second = sandbox.hold(HOME);
  const reloading = fetchHome();
  await second.arrived;
  first.release();
  await loading;
  expect(useHome.getState().homeObj.id).toBeDefined();
  second.release();
  await reloading;
});

test.each([
  [{ chatActive: true }, 1],
  [{ chatActive: false }, 0],
])('chat settings %j open %p sockets, also on a full device', async (body, sockets) => {
  const printed = jest.spyOn(console, 'error').mockReturnValue();
  const storing = jest.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('disk full'));
  sandbox.fault('GET /admin/home/', { status: 200, body });
  await fetchHomeData();
  await sandbox.settled();
  expect(sandbox.requests('SOCKET')).toHaveLength(sockets);
  storing.mockRestore();
  printed.mockRestore();
});

test('the store keeps the page that was requested last, and ignores a body that is not JSON', async () => {
  const hold = sandbox.hold(`${PAGE}volta-as-aulas`);
  const stale = fetchPageContent('content_page', 'volta-as-aulas');
  await fetchPageContent('content_page', 'guia-do-notebook');
  hold.release();
  await stale;
  expect(pageId()).toBe('guia-do-notebook');

  sandbox.fault(PAGE, { status: 200, body: '<html>' });
  await fetchPageContent('content_page', 'volta-as-aulas');
  expect(pageId()).toBe('guia-do-notebook');

  const before = sandbox.requests().length;
  await fetchPageContent('../homes', 'active');
  expect(pageId()).toBeUndefined();
  expect(sandbox.requests()).toHaveLength(before);
});
