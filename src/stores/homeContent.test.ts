import { homeContent } from './homeContent';
import { useCategory } from './useCategory';
import { useHome } from './useHome';

test('a failed preload of the home is repeated when the home opens', async () => {
  sandbox.fault('GET /admin/', { status: 404, times: 2 });
  homeContent.preload();
  await sandbox.settled();
  expect(useHome.getState().homeObj.id).toBeUndefined();
  await homeContent.load();
  expect(useHome.getState().homeObj.id).toBeDefined();
  expect(useCategory.getState().categoryObj).not.toEqual([]);
});
