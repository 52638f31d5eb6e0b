import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import { androidPermissions, blockedPermissions } from './scripts/native/androidManifest.ts';
import { withDesugaring, withFirebaseStart, withoutExpoModules } from './scripts/native/plugins.ts';
import { disabledPackages } from './scripts/outsideServices.ts';
import { hasRealBackEnds, loadSettings, type Settings } from './scripts/settings.ts';

const FONTS = ['Light', 'Regular', 'SemiBold', 'Bold'];

export default function appConfig({ projectRoot }: ConfigContext): ExpoConfig {
  const { settings } = loadSettings(projectRoot);
  const manifest = JSON.parse(readFileSync(join(projectRoot, 'package.json'), 'utf8'));
  // The app shows its build number without the last three digits.
  const buildNumber = Number(manifest.build_ios) * 1000;
  // App links need an HTTPS host, which the sandbox doesn't have.
  const sharedLinks = settings.ADMIN_API.startsWith('https://')
    ? new URL(`${settings.ADMIN_API}/super-app/share/`)
    : undefined;

  return {
    name: 'Norv',
    slug: 'norv-shop',
    version: manifest.version,
    scheme: 'direzadid',
    orientation: 'portrait',
    icon: './src/assets/icon.png',
    userInterfaceStyle: 'light',
    platforms: ['android', 'ios', 'web'],
    android: {
      package: settings.APP_PACKAGE,
      versionCode: buildNumber,
      googleServicesFile: settings.FIREBASE_ANDROID_SERVICES_FILE || undefined,
      allowBackup: false,
      permissions: androidPermissions(settings),
      blockedPermissions,
      intentFilters: sharedLinks
        ? [
            {
              action: 'VIEW',
              autoVerify: true,
              category: ['BROWSABLE', 'DEFAULT'],
              data: { scheme: 'https', host: sharedLinks.host, pathPrefix: sharedLinks.pathname },
            },
          ]
        : [],
      adaptiveIcon: {
        foregroundImage: './src/assets/adaptiveIcon.png',
        backgroundColor: '#7bba24',
      },
    },
    ios: {
      bundleIdentifier: settings.APP_PACKAGE,
      buildNumber: String(buildNumber),
      googleServicesFile: settings.FIREBASE_IOS_SERVICES_FILE || undefined,
      // iOS shows its own texts (camera, share sheet, copy and paste) in the app's language.
      infoPlist: { CFBundleDevelopmentRegion: 'pt-BR' },
      // Free Apple accounts can't sign an app that asks for them.
      associatedDomains: sharedLinks && [`applinks:${sharedLinks.host}`],
    },
    // Code that several screens share loads with the first of them, not with the home.
    experiments: { chunking: { mode: 'granular' } },
    web: { bundler: 'metro', output: 'single', favicon: './src/assets/icon.png' },
    // Expo also accepts functions as plugins, which its type leaves out.
    plugins: [...devicePlugins(settings), ...servicePlugins(settings)] as ExpoConfig['plugins'],
  };
}

function devicePlugins(settings: Settings): unknown[] {
  const hasFirebase = !!settings.FIREBASE_ANDROID_SERVICES_FILE;
  const faceIDPermission = 'Entre na sua conta com o Face ID.';
  return [
    ['expo-font', { fonts: FONTS.map((weight) => `./src/assets/fonts/Figtree-${weight}.ttf`) }],
    [
      'expo-splash-screen',
      { image: './src/assets/splash.png', imageWidth: 160, backgroundColor: '#7bba24' },
    ],
    ['expo-secure-store', { faceIDPermission }],
    ['expo-local-authentication', { faceIDPermission }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Utilizamos sua localização para ofertar sugestões personalizadas e melhorar sua experiência no aplicativo.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Fotografe o seu notebook para a troca.',
        photosPermission: 'Escolha fotos para avaliações, atendimentos e trocas.',
        microphonePermission: false,
      },
    ],
    // firebase.json names the same channel; Android's manifest merger rejects two different ones.
    // It also names the colour, which would be rejected here.
    [
      'expo-notifications',
      {
        icon: './src/assets/notificationIcon.png',
        defaultChannel: 'default',
        enableRemoteNotifications: hasFirebase,
        enableBackgroundRemoteNotifications: hasFirebase,
      },
    ],
    [
      'expo-build-properties',
      {
        android: {
          // Lets a release build reach the sandbox, which has no HTTPS.
          usesCleartextTraffic: !hasRealBackEnds(settings),
          extraMavenRepos: settings.SMARTLOOK_PROJECT_KEY
            ? ['https://sdk.smartlook.com/android/release']
            : [],
        },
        ios: {
          // Required by the captcha library and by Firebase.
          useFrameworks: 'static',
          forceStaticLinking: hasFirebase ? ['RNFBApp', 'RNFBMessaging', 'RNFBAnalytics'] : [],
        },
      },
    ],
    withDesugaring,
  ];
}

function servicePlugins(settings: Settings): unknown[] {
  const plugins: unknown[] = [withoutExpoModules(disabledPackages(settings))];
  if (settings.FIREBASE_ANDROID_SERVICES_FILE) {
    // `pod install` refuses Firebase through Swift Package Manager together with static frameworks.
    plugins.push(['@react-native-firebase/app', { ios: { disableSPM: true } }], withFirebaseStart);
  }
  if (settings.APP_EVENTS_APP_ID) {
    const { APP_EVENTS_APP_ID: appID, APP_EVENTS_CLIENT_TOKEN: clientToken } = settings;
    const options = { appID, clientToken, displayName: 'Norv', scheme: `fb${appID}` };
    plugins.push(['react-native-fbsdk-next', options]);
  }
  if (settings.ATTRIBUTION_APP_TOKEN) plugins.push('@config-plugins/react-native-adjust');
  return plugins;
}
