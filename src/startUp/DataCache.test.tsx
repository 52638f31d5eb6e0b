import { renderHook } from '@testing-library/react-native';
import { advanceClock } from '../../test/advanceClock';
import { DataCache } from './DataCache';
import { raw } from '@/services/http/read';
import { useFetch } from '@/services/http/useFetch';

test('a failed request is repeated twice, 3 seconds apart', async () => {
  sandbox.fault('/proxy/products', { status: 500 });
  const asked = () => sandbox.requests('GET /proxy/products');
  await renderHook(() => useFetch('/products', raw), { wrapper: DataCache });
  for (const count of [1, 2, 3]) {
    // A retry on SWR's own timer would come seconds later.
    await sandbox.settled();
    expect(asked()).toHaveLength(count);
    await advanceClock(3000);
  }
  await sandbox.settled();
  expect(asked()).toHaveLength(3);
});
