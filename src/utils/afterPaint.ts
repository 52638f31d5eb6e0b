import { clock } from './clock';

/** About two frames. A plain effect can run before its screen is painted. */
const DELAY_MS = 32;

type CleanUp = () => void;

/**
 * Defers non-urgent work until a new screen has been painted. Use it in an effect:
 *
 *   useEffect(() => afterPaint(() => { …; return () => { … }; }), [id]);
 */
export function afterPaint(effect: () => void | CleanUp): CleanUp {
  let cleanUp: void | CleanUp;
  const cancel = clock.after(DELAY_MS, () => {
    cleanUp = effect();
  });
  return () => {
    cancel();
    cleanUp?.();
  };
}
