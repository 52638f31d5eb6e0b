import { onBackInModal } from './modalHistory';
import type { BackKey } from './types';

export const backKey: BackKey = {
  onPress: () => () => {},
  onPressInModal: onBackInModal,
  exitApp: () => {},
};
