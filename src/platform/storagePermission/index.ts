import { PermissionsAndroid, Platform } from 'react-native';
import type { AskStoragePermission } from './types';

const PERMISSIONS = [
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.READ_EXTERNAL_STORAGE',
] as const;

export const askStoragePermission: AskStoragePermission = async () => {
  const isRequired = Platform.OS === 'android' && parseInt(Platform.constants.Release, 10) < 13;
  if (!isRequired) return true;
  const results = await PermissionsAndroid.requestMultiple([...PERMISSIONS]);
  const answers = PERMISSIONS.map((permission) => results[permission]);
  // Android answers "never_ask_again" for a permission that it no longer grants to any app.
  return answers.includes('granted') && !answers.includes('denied');
};
