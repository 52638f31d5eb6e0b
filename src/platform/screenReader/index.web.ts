import type { ScreenReader } from './types';

// A browser's screen reader follows the focus, which a text may have only when told so.
export const screenReader: ScreenReader = {
  focus(place) {
    const element = place as unknown as HTMLElement;
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  },
};
