import type { ComponentType } from 'react';
import { useSWRConfig } from 'swr';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { withRouteGate } from './RouteGate';
import { screens } from './screens';
import type { ScreenName } from '@/navigation/params';
import { ComingPage } from '@/components/Pages/ComingPage/ComingPage';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';

/** The screens whose code is not part of the first load. */
export const lazyScreens: { [Name in ScreenName]?: LazyScreen } = Object.fromEntries(
  Object.entries(screens).flatMap(([name, { load }]) =>
    load ? [[name, lazyScreen(load as () => Promise<ComponentType>)]] : [],
  ),
);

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
  Object.entries(screens).map(([name, { title, screen }]) => [
    name,
    withErrorBoundary(
      name,
      withRouteGate(
        name as ScreenName,
        (screen as ComponentType | undefined) ??
          lazyScreens[name as ScreenName] ??
          (() => <ComingPage title={title} />),
      ),
    ),
  ]),
) as Record<ScreenName, ComponentType>;
