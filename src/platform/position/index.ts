import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { showDialog } from '../dialog';
import type { Explanation, Position } from './types';
import { withTimeout } from '@/utils/time';

const explain = ({ title, text, allow, refuse }: Explanation) =>
  new Promise<boolean>((answer) =>
    showDialog({
      title,
      text,
      buttons: [
        { label: refuse, onPress: () => answer(false) },
        { label: allow, onPress: () => answer(true) },
      ],
    }),
  );

export const position: Position = {
  async askPermission(explanation) {
    const { status, canAskAgain } = await getForegroundPermissionsAsync();
    if (status === 'denied' && canAskAgain && !(await explain(explanation))) return false;
    const { granted, android } = await requestForegroundPermissionsAsync();
    return granted && android?.accuracy !== 'coarse';
  },

  async current(timeout) {
    const options = { accuracy: Accuracy.Low, mayShowUserSettingsDialog: false };
    const found = withTimeout(getCurrentPositionAsync(options), timeout).catch(() => null);
    const coords = (await found)?.coords;
    return coords ? { latitude: coords.latitude, longitude: coords.longitude } : null;
  },
};
