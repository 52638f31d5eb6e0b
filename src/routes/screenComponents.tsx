import type { ComponentType } from 'react';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { screens } from './screens';
import type { ScreenName } from '@/navigation/params';
import { ComingPage } from '@/components/Pages/ComingPage/ComingPage';

/** The screens whose code comes after the first load. */
export const lazyScreens: { [Name in ScreenName]?: LazyScreen } = Object.fromEntries(
  Object.entries(screens).flatMap(([name, { load }]) =>
    load ? [[name, lazyScreen(load as () => Promise<ComponentType>)]] : [],
  ),
);

/** What each route draws: one component, whichever stack has the route. */
export const screenComponents = Object.fromEntries(
  Object.entries(screens).map(([name, { title, screen }]) => [
    name,
    screen ?? lazyScreens[name as ScreenName] ?? (() => <ComingPage title={title} />),
  ]),
) as Record<ScreenName, ComponentType>;
