// Checks the Android and iOS projects that `expo prebuild` wrote into the given folder.
import { execFileSync } from 'node:child_process';
import { existsSync, globSync, readFileSync } from 'node:fs';
import { allServices, disabledPackages } from '../outsideServices.ts';
import { hasRealBackEnds, loadSettings } from '../settings.ts';
import { androidPermissions, manifestFaults } from './androidManifest.ts';

// The paths below are relative to the generated project, so this has to come before the first
// read.
process.chdir(process.argv[2]!);
const { settings } = loadSettings('.');
/**
 * A missing file reads as empty text. An entry of EXPECTED that demands a text then reports it as
 * lacking, and one that forbids it passes.
 */
const read = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

const ANDROID_MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const APP_GRADLE = 'android/app/build.gradle';
const INFO_PLIST = 'ios/Norv/Info.plist';
const ENTITLEMENTS = 'ios/Norv/Norv.entitlements';
const XCODE_PROJECT = 'ios/Norv.xcodeproj/project.pbxproj';
/**
 * In alphabetical order, because iosPermissionFaults compares this list with the sorted names that
 * it finds.
 */
const USED_IOS_PERMISSIONS = ['Camera', 'FaceID', 'LocationWhenInUse', 'PhotoLibrary'];

const disabled = disabledPackages(settings);
/**
 * Three zeros follow the number from package.json, so 12 becomes 12000. Both platforms are checked
 * for this same value, the Android version code included.
 */
const buildNumber = `${JSON.parse(read('package.json')).build_ios}000`;
const channel = JSON.parse(read('firebase.json'))['react-native']
  .messaging_android_notification_channel_id;
const firebase = !!settings.FIREBASE_ANDROID_SERVICES_FILE;
const appEvents = !!settings.APP_EVENTS_APP_ID;

/** A file, a text, and whether the file must contain the text or must not. */
const EXPECTED: [string, string, boolean][] = [
  [APP_GRADLE, 'coreLibraryDesugaringEnabled true', true],
  [APP_GRADLE, `versionCode ${buildNumber}`, true],
  [ANDROID_MANIFEST, `default_notification_channel_id" android:value="${channel}"`, true],
  [ANDROID_MANIFEST, 'default_notification_icon" android:resource="@drawable/', true],
  // firebase.json has it too, and Android's manifest merger rejects two different ones.
  [ANDROID_MANIFEST, 'default_notification_color', false],
  [ANDROID_MANIFEST, 'usesCleartextTraffic="true"', !hasRealBackEnds(settings)],
  ['android/app/src/main/res/values/strings.xml', 'user_interface_style', true],
  [INFO_PLIST, `<string>${buildNumber}</string>`, true],
  [ANDROID_MANIFEST, 'READ_EXTERNAL_STORAGE" android:maxSdkVersion="32"', true],
  [ANDROID_MANIFEST, 'WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="32"', true],
  [INFO_PLIST, '<string>pt-BR</string>', true],
  [INFO_PLIST, 'Allow $(PRODUCT_NAME)', false],
  ['ios/Podfile.properties.json', '"ios.useFrameworks": "static"', true],
  ['ios/Podfile', `use_expo_modules!(exclude: ${JSON.stringify(disabled)})`, true],

  [APP_GRADLE, 'com.google.gms.google-services', firebase],
  ['android/app/google-services.json', '{', firebase],
  [XCODE_PROJECT, 'GoogleService-Info.plist', firebase],
  ['ios/Norv/AppDelegate.swift', 'import FirebaseCore', firebase],
  ['ios/Norv/AppDelegate.swift', 'FirebaseApp.configure()', firebase],
  ['ios/Podfile', '$RNFirebaseDisableSPM = true', firebase],
  [INFO_PLIST, 'remote-notification', firebase],
  [ENTITLEMENTS, 'aps-environment', firebase],
  [ENTITLEMENTS, 'associated-domains', hasRealBackEnds(settings)],

  [ANDROID_MANIFEST, 'com.facebook.sdk.ClientToken', appEvents],
  [INFO_PLIST, 'FacebookClientToken', appEvents],
  [APP_GRADLE, 'installreferrer', !!settings.ATTRIBUTION_APP_TOKEN],
  [XCODE_PROJECT, 'AdServices.framework', !!settings.ATTRIBUTION_APP_TOKEN],
  ['android/gradle.properties', 'sdk.smartlook.com', !!settings.SMARTLOOK_PROJECT_KEY],
];

/**
 * Comparing the search result with isExpected catches both directions. With Firebase off, a Gradle
 * file that still names com.google.gms.google-services is reported as "contains"; with Firebase
 * on, one without it is reported as "lacks".
 */
const faults = [
  ...EXPECTED.filter(([file, text, isExpected]) => read(file).includes(text) !== isExpected).map(
    ([file, text, isExpected]) => `${file} ${isExpected ? 'lacks' : 'contains'} ${text}`,
  ),
  ...androidPermissionFaults(),
  ...iosPermissionFaults(),
  ...['android', 'ios'].flatMap(linkingFaults),
];
for (const fault of faults) console.error(fault);
process.exitCode = faults.length ? 1 : 0;

function androidPermissionFaults(): string[] {
  const libraries = globSync('{*,@*/*}/android/src/main/AndroidManifest.xml', {
    cwd: 'node_modules',
  })
    .map(
      (file) => [file.slice(0, file.indexOf('/android/')), read(`node_modules/${file}`)] as const,
    )
    .filter(([name]) => !disabled.includes(name));
  // Without this, a search that finds nothing would pass as if no library asked for a permission.
  if (!libraries.length) return ["No library's Android manifest was found"];
  return manifestFaults(
    read(ANDROID_MANIFEST),
    Object.fromEntries(libraries),
    androidPermissions(settings),
  ).map((fault) => `The Android manifest ${fault}`);
}

/**
 * Takes the middle of each key, so NSCameraUsageDescription gives Camera. The whole lists are
 * compared, so a text for a permission that the app does not use is a fault just like a missing
 * one.
 */
function iosPermissionFaults(): string[] {
  const keys = read(INFO_PLIST).matchAll(/<key>NS(\w+)UsageDescription\w*<\/key>/g);
  const found = [...keys]
    .map(([, name]) => name)
    .sort()
    .join(', ');
  const expected = USED_IOS_PERMISSIONS.join(', ');
  return found === expected ? [] : [`${INFO_PLIST} has texts for ${found}; expected ${expected}`];
}

/** Runs the command with which Gradle and CocoaPods find the native packages. */
function linkingFaults(platform: string): string[] {
  const args = ['react-native-config', '--json', '--platform', platform];
  const output = execFileSync('expo-modules-autolinking', args, { encoding: 'utf8' });
  const { dependencies } = JSON.parse(output);
  // The `in` test is evaluated before `===`. A package is at fault when it is both linked and
  // disabled, or neither: linked although its service is off, or not linked although its service
  // is on.
  return allServices
    .flatMap(({ packages }) => packages)
    .filter((name) => name in dependencies === disabled.includes(name))
    .map((name) => `${name} is ${name in dependencies ? '' : 'not '}linked on ${platform}`);
}
