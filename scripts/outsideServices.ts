interface OutsideService {
  /** The service is part of a phone build when this setting is not empty. */
  setting: string;
  /** Settings that must be filled in together with it. */
  companions: string[];
  /** Maps each file that phone builds use without the service to the adapter that replaces it. */
  adapters: Record<string, string>;
  /** Native packages, linked only when the service is on. */
  packages: string[];
  androidPermissions: string[];
}

const VENDORS = 'src/analytics/vendors';

/** Read by metro.config.js, react-native.config.js and app.config.ts. */
export const OUTSIDE_SERVICES = {
  firebase: {
    setting: 'FIREBASE_ANDROID_SERVICES_FILE',
    companions: ['FIREBASE_IOS_SERVICES_FILE'],
    adapters: {
      'src/platform/notifications/pushService.ts':
        'src/platform/notifications/firebasePushService.ts',
      [`${VENDORS}/commerceEvents.ts`]: `${VENDORS}/adapters/firebaseAnalytics.ts`,
    },
    packages: [
      '@react-native-firebase/app',
      '@react-native-firebase/messaging',
      '@react-native-firebase/analytics',
    ],
    androidPermissions: ['android.permission.WAKE_LOCK'],
  },
  appEvents: {
    setting: 'APP_EVENTS_APP_ID',
    companions: ['APP_EVENTS_CLIENT_TOKEN'],
    adapters: { [`${VENDORS}/appEvents.ts`]: `${VENDORS}/adapters/facebookAppEvents.ts` },
    packages: ['react-native-fbsdk-next'],
    // Declared by the SDK that Gradle downloads.
    androidPermissions: [
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
      'android.permission.ACCESS_ADSERVICES_TOPICS',
    ],
  },
  attribution: {
    setting: 'ATTRIBUTION_APP_TOKEN',
    companions: [],
    adapters: { [`${VENDORS}/attribution.ts`]: `${VENDORS}/adapters/adjust.ts` },
    packages: ['react-native-adjust'],
    androidPermissions: ['com.google.android.gms.permission.AD_ID'],
  },
  sessionRecording: {
    setting: 'SMARTLOOK_PROJECT_KEY',
    companions: [],
    adapters: { [`${VENDORS}/sessionRecorder.ts`]: `${VENDORS}/adapters/smartlook.tsx` },
    packages: ['react-native-smartlook-analytics'],
    androidPermissions: [],
  },
} satisfies Record<string, OutsideService>;

export const allServices: OutsideService[] = Object.values(OUTSIDE_SERVICES);

export const enabledServices = (settings: Record<string, unknown>) =>
  allServices.filter(({ setting }) => settings[setting]);

export const disabledPackages = (settings: Record<string, unknown>) =>
  allServices.filter(({ setting }) => !settings[setting]).flatMap(({ packages }) => packages);

export const NOT_CONNECTED_NOTICE = `Two services are not connected; their calls are only recorded in memory:
  marketing automation: fill in ${VENDORS}/marketingAutomation.ts
  anti-fraud: fill in ${VENDORS}/antiFraud.ts`;
