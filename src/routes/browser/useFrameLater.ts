import { useEffect, useState } from 'react';
// @ts-expect-error The types of react-dom are not installed.
import { flushSync } from 'react-dom';

/** A background tab gets no animation frames, so a timer is the fallback. */
const LATEST_MS = 100;

/**
 * Returns the former view for one frame after the route changes, so that the press feedback is
 * painted before the slower render of the new screen.
 */
export function useFrameLater<View>(route: string, view: View): View {
  const [lateRoute, setLateRoute] = useState(route);
  useEffect(() => {
    const follow = () => setLateRoute(route);
    const timer = setTimeout(follow, LATEST_MS);
    // Render within the frame: on a busy device a scheduled task would wait several more.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => flushSync(follow));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [route]);

  const [former, setFormer] = useState(view);
  if (lateRoute !== route) return former;
  if (former !== view) setFormer(view);
  return view;
}
