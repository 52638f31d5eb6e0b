import { enabledServices } from '../outsideServices.ts';

/** The permissions that the app itself needs. */
const PERMISSIONS = [
  'INTERNET',
  'ACCESS_NETWORK_STATE',
  'POST_NOTIFICATIONS',
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT', // The same before Android 9.
  'CAMERA', // Photos of the notebook that is traded in.
  'READ_EXTERNAL_STORAGE', // Asked for before an invoice is saved, below Android 13 only.
  'WRITE_EXTERNAL_STORAGE',
];

/** Permissions that libraries declare and the app does not need. */
const BLOCKED = [
  'RECORD_AUDIO', // The app records no video.
  'RECEIVE_BOOT_COMPLETED', // The app schedules no notifications.
  'ACCESS_WIFI_STATE', // The app only needs to know whether there is a connection.
  'SYSTEM_ALERT_WINDOW', // For the developer menu; debug builds declare it themselves.
  'VIBRATE', // Notifications vibrate without it.
];

const fullName = (permission: string) => `android.permission.${permission}`;

export const androidPermissions = (settings: Record<string, unknown>) => [
  ...new Set([
    ...PERMISSIONS.map(fullName),
    ...enabledServices(settings).flatMap((service) => service.androidPermissions),
  ]),
];

export const blockedPermissions = BLOCKED.map(fullName);

function declaredPermissions(manifest: string) {
  const lines = manifest.match(/<uses-permission[^>]*>/g) ?? [];
  const name = (line: string) => /android:name="([^"]+)"/.exec(line)?.[1] ?? line;
  const isBlocked = (line: string) => line.includes('tools:node="remove"');
  return {
    requested: lines.filter((line) => !isBlocked(line)).map(name),
    blocked: lines.filter(isBlocked).map(name),
  };
}

/**
 * One line for each way in which the built app would differ from what we mean to ship. Gradle adds
 * the permissions of the linked `libraries`, unless the app's own manifest blocks them.
 */
export function manifestFaults(
  manifest: string,
  libraries: Record<string, string>,
  permissions: string[],
): string[] {
  const { requested, blocked } = declaredPermissions(manifest);
  const known = [...permissions, ...blocked];
  const faults = [
    ...requested.filter((name) => !permissions.includes(name)).map((name) => `asks for ${name}`),
    ...permissions.filter((name) => !requested.includes(name)).map((name) => `lacks ${name}`),
    ...Object.entries(libraries).flatMap(([library, text]) =>
      declaredPermissions(text)
        .requested.filter((name) => !known.includes(name))
        .map((name) => `lets ${library} ask for ${name}`),
    ),
  ];
  if (!manifest.includes('android:allowBackup="false"')) faults.push('lets app data be backed up');
  return faults;
}
