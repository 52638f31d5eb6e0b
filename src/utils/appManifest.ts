/** Repeats values of package.json, because importing that file would bundle its dependency list. */
export const appManifest = {
  version: '2.30.0',
  build_ios: '3',
};
