/** What the page notes of itself; read by `page.evaluate(() => probes.…)`. */
export interface Probes {
  /** When the largest content so far was drawn. */
  largest: number;
  shifts: { at: number; size: number }[];
  /** How long each tap waited for the next frame, by the browser's number of it. */
  taps: Record<number, number>;
  /** Frames of more than 50 ms, which is when the browser calls them long. */
  longFrames: number[];
  /** From the next tap to the first frame in which this text shows. */
  untilShown(text: string): Promise<number>;
  /** Begins to watch the list that is scrolled. */
  watchList(): void;
  cardsPassed: number;
  blankTime: number;
}

/** Runs in the page, before anything of the app's: it can use nothing from outside itself. */
export function installProbes(): void {
  const probes: Probes = {
    largest: 0,
    shifts: [],
    taps: {},
    longFrames: [],
    untilShown,
    watchList,
    cardsPassed: 0,
    blankTime: 0,
  };
  Object.assign(window, { probes });

  const observe = (type: string, note: (entry: any) => void) =>
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({
      type,
      buffered: true,
      durationThreshold: 16,
    } as PerformanceObserverInit);

  observe('largest-contentful-paint', ({ startTime }) => (probes.largest = startTime));
  observe('layout-shift', ({ startTime: at, value: size, hadRecentInput }) => {
    if (!hadRecentInput) probes.shifts.push({ at, size });
  });
  observe('event', ({ interactionId: id, duration }) => {
    if (id) probes.taps[id] = Math.max(probes.taps[id] ?? 0, duration);
  });
  observe('long-animation-frame', ({ duration }) => probes.longFrames.push(duration));

  /** The first moment after a frame was drawn, asked for while it is made. */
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
        // Afterwards: what a frame shows may be made in it, after this.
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

  /** The list keeps the room of cards that it doesn't draw free with empty boxes. */
  const isBlank = (there: Element) =>
    !there.hasChildNodes() &&
    !there.closest('[role=link], svg, img') &&
    getComputedStyle(there).backgroundColor === 'rgba(0, 0, 0, 0)';

  /**
   * Looks now and then, since looking takes time from the frames that are measured, and when a frame
   * was just drawn: otherwise the page would have to be laid out for it.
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
