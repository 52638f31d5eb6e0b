import { clock } from './clock';

/** A frame or two: an effect would run before the screen that it belongs to is seen. */
const DELAY_MS = 32;

type CleanUp = () => void;

/**
 * Puts off what nobody waits for until a new screen has been drawn. In an effect:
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
