import { readFileSync, writeFileSync } from 'node:fs';
import {
  IOSConfig,
  withAppBuildGradle,
  withDangerousMod,
  withPodfile,
  type ConfigPlugin,
} from 'expo/config-plugins';

/** Throws when Expo's template no longer has the anchor, so that no edit is skipped silently. */
function replace(contents: string, anchor: RegExp, replacement: string): string {
  if (!anchor.test(contents)) throw new Error(`The native template has no match for ${anchor}`);
  return contents.replace(anchor, replacement);
}

const DESUGARING = `
android {
    compileOptions {
        coreLibraryDesugaringEnabled true
    }
}

dependencies {
    coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.3'
}
`;

/** The captcha library uses core library desugaring, and Gradle then requires it of the app too. */
export const withDesugaring: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(DESUGARING)) mod.modResults.contents += DESUGARING;
    return mod;
  });

/** Expo links its own modules on iOS without reading react-native.config.js. */
export const withoutExpoModules =
  (packages: string[]): ConfigPlugin =>
  (config) =>
    withPodfile(config, (mod) => {
      const call = `use_expo_modules!(exclude: ${JSON.stringify(packages)})`;
      mod.modResults.contents = replace(mod.modResults.contents, /use_expo_modules!.*/, call);
      return mod;
    });

/**
 * Firebase's plugin looks for a line that Expo's scene-based AppDelegate no longer has, and then
 * leaves Firebase unconfigured. List this plugin after Firebase's: the later one runs first.
 */
export const withFirebaseStart: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const file = IOSConfig.Paths.getAppDelegateFilePath(mod.modRequest.projectRoot);
      const source = readFileSync(file, 'utf8');
      if (source.includes('FirebaseApp.configure()')) return mod;
      const anchor = /^ *let delegate = ReactNativeDelegate\(\)/m;
      writeFileSync(file, replace(source, anchor, '    FirebaseApp.configure()\n$&'));
      return mod;
    },
  ]);
