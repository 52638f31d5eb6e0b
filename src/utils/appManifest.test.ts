import manifest from '../../package.json';
import { appManifest } from './appManifest';

test('the manifest has the released version', () => {
  expect(manifest).toMatchObject(appManifest);
});
