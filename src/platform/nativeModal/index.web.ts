import type { NativeModal } from './types';

export const nativeModal = {
  reportsDismiss: true,
  blocksWhileAnimating: false,
} satisfies NativeModal;
