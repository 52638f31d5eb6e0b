import { Platform } from 'react-native';
import type { NativeModal } from './types';

const isIos = Platform.OS === 'ios';

export const nativeModal = {
  reportsDismiss: isIos,
  blocksWhileAnimating: isIos,
} satisfies NativeModal;
