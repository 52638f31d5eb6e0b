import type { AskStoragePermission } from './types';

export const askStoragePermission: AskStoragePermission = async () => true;
