type Cancel = () => void;

/**
 * The app's time and timers. Jest replaces this module with test/clock.ts, whose time a test can
 * advance; browser journeys use Playwright's `page.clock`.
 */
export const clock = {
  now: (): number => Date.now(),

  after(ms: number, run: () => void): Cancel {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },

  every(ms: number, run: () => void): Cancel {
    const timer = setInterval(run, ms);
    return () => clearInterval(timer);
  },
};

export type Clock = typeof clock;
