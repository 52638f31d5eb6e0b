/** What the app asks an Android phone for. */
const PERMISSIONS = [
  'INTERNET',
  'ACCESS_NETWORK_STATE',
  'POST_NOTIFICATIONS',
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT', // The same before Android 9.
  'CAMERA', // Photos of the notebook that is traded in.
];

/** What libraries would ask for on their own. */
const REFUSED = [
  'READ_EXTERNAL_STORAGE', // Photos come through the system's picker, files stay in the cache.
  'WRITE_EXTERNAL_STORAGE',
  'RECORD_AUDIO', // Nobody takes videos.
  'RECEIVE_BOOT_COMPLETED', // No notification is planned ahead.
  'ACCESS_WIFI_STATE', // That there is a connection is enough; its name is nobody's business.
  'SYSTEM_ALERT_WINDOW', // The developer's menu; debug builds ask for it by themselves.
  'VIBRATE', // Notifications vibrate without it.
];

const fullName = (permission: string) => `android.permission.${permission}`;

export const permissions = PERMISSIONS.map(fullName);
export const blockedPermissions = REFUSED.map(fullName);

function askedAndRefused(manifest: string) {
  const lines = manifest.match(/<uses-permission[^>]*>/g) ?? [];
  const name = (line: string) => /android:name="([^"]+)"/.exec(line)?.[1] ?? line;
  const isRefused = (line: string) => line.includes('tools:node="remove"');
  return {
    asked: lines.filter((line) => !isRefused(line)).map(name),
    refused: lines.filter(isRefused).map(name),
  };
}

/**
 * One line for each way in which the built app would differ from what we mean to ship. The build
 * adds what its libraries ask for, unless the app's own manifest refuses it.
 */
export function manifestFaults(manifest: string, libraries: Record<string, string>): string[] {
  const { asked, refused } = askedAndRefused(manifest);
  const known = [...permissions, ...refused];
  const faults = [
    ...asked.filter((name) => !permissions.includes(name)).map((name) => `asks for ${name}`),
    ...permissions.filter((name) => !asked.includes(name)).map((name) => `lacks ${name}`),
    ...Object.entries(libraries).flatMap(([library, text]) =>
      askedAndRefused(text)
        .asked.filter((name) => !known.includes(name))
        .map((name) => `lets ${library} ask for ${name}`),
    ),
  ];
  if (!manifest.includes('android:allowBackup="false"')) faults.push('lets app data be backed up');
  if (manifest.includes('usesCleartextTraffic="true"')) faults.push('allows clear-text traffic');
  return faults;
}
