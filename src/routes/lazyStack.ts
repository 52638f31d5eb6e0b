import type { ComponentType } from 'react';
import { lazyScreen } from './lazyScreen';
import { lazyScreens } from './screenComponents';
import type { LazyScreenName } from './screenLoaders';

/** A stack whose code is loaded when it is first opened, together with that of its first screen. */
export const lazyStack = (first: LazyScreenName, load: () => Promise<ComponentType>) =>
  lazyScreen(() => {
    // Not awaited: the screen handles its own loading and failure.
    void lazyScreens[first].preload();
    return load();
  });
