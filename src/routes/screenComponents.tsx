import type { ComponentType } from 'react';
import { useSWRConfig } from 'swr';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { withRouteGate } from './RouteGate';
import type { LazyScreenName } from './screenLoaders';
import { screens } from './screens';
import type { ScreenName } from '@/navigation/params';
import { HomePage } from '@/components/Pages/HomePage/HomePage';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';

async function loadScreen(name: LazyScreenName) {
  const { screenLoaders } = await import('./screenLoaders');
  return (await screenLoaders[name]()) as ComponentType;
}

/** The screens whose code is not part of the first load. */
export const lazyScreens = Object.fromEntries(
  Object.keys(screens)
    .filter((name) => name !== 'initial')
    .map((name) => [name, lazyScreen(() => loadScreen(name as LazyScreenName))]),
) as Record<LazyScreenName, LazyScreen>;

/** An error in a screen replaces only its content: the header and the tab bar stay. */
function withErrorBoundary(name: string, Screen: ComponentType<object>) {
  return function GuardedScreen(props: { route?: { params?: object } }) {
    const { mutate } = useSWRConfig();
    // A cached response that caused the error would throw again before it could be reloaded.
    const clearCachedResponses = () => void mutate(() => true, undefined);
    return (
      <ErrorBoundary section={name} resetKey={props.route?.params} onRetry={clearCachedResponses}>
        <Screen {...props} />
      </ErrorBoundary>
    );
  };
}

/** The component of each route, shared by all stacks that register the route. */
export const screenComponents = Object.fromEntries(
  Object.entries({ initial: HomePage, ...lazyScreens }).map(([name, Screen]) => [
    name,
    withErrorBoundary(name, withRouteGate(name as ScreenName, Screen)),
  ]),
) as Record<ScreenName, ComponentType>;
