import { createFirstTap, follows } from './firstTap';
import type { SecondTap } from './types';

const CONTROLS = 'a, button, input, select, textarea, [tabindex]';

const controlOf = ({ target }: Event) =>
  target instanceof Element ? (target.closest(CONTROLS) ?? target) : target;

export const secondTap = {
  rootProps(inFront) {
    const first = createFirstTap(inFront);
    let former: Parameters<typeof follows>[1];
    let isMouse = false;
    let isSecond = false;

    function start(event: Event, isRepeated: boolean): void {
      isSecond = isRepeated;
      if (!isSecond) first.remember(controlOf(event));
    }

    function dropStray(event: Event): void {
      if (!isSecond || first.met(controlOf(event))) return;
      event.stopPropagation();
      // A mouse would select the page's text. A touch that starts needs its default action to scroll.
      if (event.type !== 'touchstart') event.preventDefault();
    }

    // On the document, because modals are rendered outside the root view.
    const listen = <Type extends keyof DocumentEventMap>(
      type: Type,
      listener: (event: DocumentEventMap[Type]) => void,
    ) =>
      document.addEventListener(type, listener, { capture: true, passive: type === 'touchstart' });

    listen('pointerdown', (event) => {
      isMouse = event.pointerType === 'mouse';
      if (isMouse || !event.isPrimary) return;
      const tap = { x: event.clientX, y: event.clientY, at: event.timeStamp };
      start(event, follows(tap, former));
      former = tap;
    });
    listen('touchstart', dropStray);
    listen('mousedown', (event) => {
      // Browsers count the clicks of a mouse, but not the taps of a finger.
      if (isMouse) start(event, event.detail > 1);
      dropStray(event);
    });
    listen('click', (event) => {
      // A key or a screen reader also sends a click, which counts none.
      if (event.detail > 0) dropStray(event);
    });
    return {};
  },
} satisfies SecondTap;
