/** What the app says about itself; the same as in package.json, whose package list no bundle needs. */
export const appManifest = {
  version: '2.30.0',
  build_ios: '3',
};
