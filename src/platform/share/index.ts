import { Share as ShareSheet } from 'react-native';
import type { Share } from './types';

export const share: Share = async (content) => {
  await ShareSheet.share(content);
};
