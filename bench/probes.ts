/** Measurements collected in the page; read with `page.evaluate(() => probes.…)`. */
export interface Probes {
  /** Time of the largest contentful paint so far. */
  largest: number;
  shifts: { at: number; size: number }[];
  /** Duration of each tap until the next frame, by interaction id. */
  taps: Record<number, number>;
  /** Frames since `countFrames`, and how many of them took over 50 ms. */
  frames: { all: number; slow: number };
  countFrames(): void;
  /** Time from the next tap to the first frame that shows this text. */
  untilShown(text: string): Promise<number>;
  /** Starts sampling the scrolled list. */
  watchList(): void;
  cardsPassed: number;
  blankTime: number;
}

/** Runs in the page before the app's code, so it can't reference anything outside itself. */
export function installProbes(): void {
  const probes: Probes = {
    largest: 0,
    shifts: [],
    taps: {},
    frames: { all: 0, slow: 0 },
    countFrames,
    untilShown,
    watchList,
    cardsPassed: 0,
    blankTime: 0,
  };
  Object.assign(window, { probes });

  const observe = (type: string, note: (entry: any) => void, buffered = true) =>
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({
      type,
      buffered,
      durationThreshold: 16,
    } as PerformanceObserverInit);

  observe('largest-contentful-paint', ({ startTime }) => (probes.largest = startTime));
  observe('layout-shift', ({ startTime: at, value: size, hadRecentInput }) => {
    if (!hadRecentInput) probes.shifts.push({ at, size });
  });
  observe('event', ({ interactionId: id, duration }) => {
    if (id) probes.taps[id] = Math.max(probes.taps[id] ?? 0, duration);
  });

  function countFrames(): void {
    observe('long-animation-frame', () => (probes.frames.slow += 1), false);
    const count = () => {
      probes.frames.all += 1;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  }

  /** Call during a frame; runs the callback right after that frame is painted. */
  const whenDrawn = (act: () => void) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = act;
    port2.postMessage(0);
  };

  function isShown(text: string): boolean {
    const found = document.evaluate(`//body//text()[contains(., "${text}")]`, document, null, 7);
    return Array.from({ length: found.snapshotLength }, (_, at) => found.snapshotItem(at)).some(
      (node) => node!.parentElement!.checkVisibility({ opacityProperty: true }),
    );
  }

  function untilShown(text: string): Promise<number> {
    return new Promise((resolve) => {
      const begin = ({ timeStamp }: Event) => {
        // Check after the paint, because the frame's own work may still add the text.
        const look = () =>
          whenDrawn(() => {
            if (isShown(text)) resolve(performance.now() - timeStamp);
            else requestAnimationFrame(look);
          });
        requestAnimationFrame(look);
      };
      addEventListener('click', begin, { once: true, capture: true });
    });
  }

  /** The virtual list fills the space of unmounted cards with empty boxes. */
  const isBlank = (there: Element) =>
    !there.hasChildNodes() &&
    !there.closest('[role=link], svg, img') &&
    getComputedStyle(there).backgroundColor === 'rgba(0, 0, 0, 0)';

  /**
   * Samples only occasionally and right after a paint: sampling costs frame time, and would
   * otherwise force a layout.
   */
  function watchList(): void {
    const cards = [...document.querySelectorAll('[role=link]')].filter((card) =>
      card.checkVisibility(),
    );
    const tops = cards.map((card) => card.getBoundingClientRect().top);
    const cardHeight = (tops.at(-1)! - tops[0]!) / (tops.length - 1);
    let list = cards[0]!;
    while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;

    let before = performance.now();
    const look = () => {
      const now = performance.now();
      const seen = [0.5, 0.85].map((part) =>
        document.elementFromPoint(innerWidth * 0.7, innerHeight * part),
      );
      if (seen.some((element) => element && isBlank(element))) probes.blankTime += now - before;
      before = now;
      probes.cardsPassed = Math.round(list.scrollTop / cardHeight);
    };
    setInterval(() => requestAnimationFrame(() => whenDrawn(look)), 250);
  }
}
