import manifest from '../../package.json';
import { appManifest } from './appManifest';

test('the app knows the version that it was released as', () => {
  expect(manifest).toMatchObject(appManifest);
});
