import type { ScreenReader } from './types';

/** The places that cover the page, topmost last. */
const covers: Element[] = [];

function keepToTopmost(): void {
  const top = covers.at(-1);
  for (const layer of document.body.children) {
    (layer as HTMLElement).inert = top !== undefined && !layer.contains(top);
  }
}

export const screenReader: ScreenReader = {
  // A browser's screen reader follows the focus, which a text may have only when told so.
  focus(place) {
    const element = place as unknown as HTMLElement;
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  },
  // The role of the text's place makes a browser do it.
  announce() {},
  // That a dialog is modal is known to few screen readers of phones.
  stayIn(place) {
    const cover = place as unknown as Element;
    covers.push(cover);
    keepToTopmost();
    return () => {
      covers.splice(covers.indexOf(cover), 1);
      keepToTopmost();
    };
  },
};
