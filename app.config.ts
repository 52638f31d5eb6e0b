import { readFileSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { settingsFile } from './scripts/settings.ts';

const settings = JSON.parse(readFileSync(settingsFile(), 'utf8'));
const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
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
  android: { package: settings.APP_PACKAGE, allowBackup: false },
  ios: { bundleIdentifier: settings.APP_PACKAGE },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-font', { fonts: fonts.map((weight) => `./src/assets/fonts/Figtree-${weight}.ttf`) }],
    ['expo-splash-screen', { image: './src/assets/splash.png', backgroundColor: '#7bba24' }],
    'expo-secure-store',
    'expo-local-authentication',
  ],
};

export default config;
