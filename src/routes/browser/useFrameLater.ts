import { useEffect, useState } from 'react';
// @ts-expect-error Types for it aren't installed: nothing else here knows that it runs in a page.
import { flushSync } from 'react-dom';

/** A page that nobody looks at draws no frames, yet its screens go on. */
const LATEST_MS = 100;

/**
 * What a navigator shows. After a change to another route that is still the former view, for one
 * frame: it shows the shopper that his tap was felt, and what takes longer to draw comes after it.
 */
export function useFrameLater<View>(route: string, view: View): View {
  const [lateRoute, setLateRoute] = useState(route);
  useEffect(() => {
    const follow = () => setLateRoute(route);
    const timer = setTimeout(follow, LATEST_MS);
    // Within the frame itself: on a busy phone a task would wait for several more.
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
