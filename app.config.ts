import { readFileSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { blockedPermissions, permissions } from './scripts/androidManifest.ts';
import { settingsFile } from './scripts/settings.ts';

const settings = JSON.parse(readFileSync(settingsFile(), 'utf8'));
const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
// The sandbox has no site of its own that a phone could open links to.
const sharedLinks = settings.ADMIN_API.startsWith('https://')
  ? new URL(`${settings.ADMIN_API}/super-app/share/`)
  : undefined;
const fonts = ['Light', 'Regular', 'SemiBold', 'Bold'];

const config: ExpoConfig = {
  name: 'Norv',
  slug: 'norv-shop',
  version,
  scheme: 'direzadid',
  orientation: 'portrait',
  icon: './src/assets/icon.png',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: settings.APP_PACKAGE,
    allowBackup: false,
    permissions,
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
    associatedDomains: sharedLinks ? [`applinks:${sharedLinks.host}`] : [],
  },
  // What several screens share is fetched with the first of them, not with the home.
  experiments: { chunking: { mode: 'granular' } },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/icon.png' },
  plugins: [
    ['expo-font', { fonts: fonts.map((weight) => `./src/assets/fonts/Figtree-${weight}.ttf`) }],
    [
      'expo-splash-screen',
      { image: './src/assets/splash.png', imageWidth: 160, backgroundColor: '#7bba24' },
    ],
    'expo-secure-store',
    ['expo-local-authentication', { faceIDPermission: 'Entre na sua conta com o Face ID.' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Utilizamos sua localização para ofertar sugestões personalizadas e melhorar sua experiência no aplicativo.',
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
    ['expo-notifications', { defaultChannel: 'default' }],
  ],
};

export default config;
