import type { ScreenReader } from './types';

/** The open overlays, topmost last. */
const covers: Element[] = [];

function keepToTopmost(): void {
  const top = covers.at(-1);
  for (const layer of document.body.children) {
    (layer as HTMLElement).inert = top !== undefined && !layer.contains(top);
  }
}

export const screenReader: ScreenReader = {
  // A browser's screen reader follows the focus, and a text needs a tab index to take it.
  focus(place) {
    const element = place as unknown as HTMLElement;
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  },
  // In a browser the element's ARIA role triggers the announcement.
  announce() {},
  // Few mobile screen readers honour `aria-modal`.
  stayIn(place) {
    const cover = place as unknown as Element;
    covers.push(cover);
    keepToTopmost();
    return () => {
      covers.splice(covers.indexOf(cover), 1);
      keepToTopmost();
      // React Native for Web traps the focus until the overlay has animated out. It would answer a
      // press on the page by focusing the overlay, which scrolls the page from under the pointer.
      const layer = cover.closest<HTMLElement>('body > *');
      if (layer) layer.inert = true;
    };
  },
};
