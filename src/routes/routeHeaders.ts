import { navigationBack, navigationSupportHeader, navigationTitle } from './headerPresets';
import { screens } from './screens';
import { type BackTarget, navigateToBackTarget } from '@/navigation/backTarget';
import type { AppNavigation, ScreenName } from '@/navigation/params';

// Header options shared by many routes, computed from the route.

interface Props {
  navigation: AppNavigation;
  route: { name: ScreenName; params?: { back?: BackTarget } | object };
}

/** The screen's title in the middle of the bar. */
export const titled = ({ route }: Props) => navigationTitle(screens[route.name].title);

/** A chevron that goes one screen back. */
export const withBack = ({ navigation }: Props) => navigationBack(() => navigation.goBack());

/** A chevron that goes where the route's `back` says, else one screen back. */
export const withBackToTarget = ({ navigation, route }: Props) => {
  const back = route.params && 'back' in route.params ? route.params.back : undefined;
  return navigationBack(() =>
    back ? navigateToBackTarget(navigation, back) : navigation.goBack(),
  );
};

/** The header of the ticket screens. */
export const supportHeader = ({ route }: Props) =>
  navigationSupportHeader(screens[route.name].title);

export const supportHeaderWithoutBack = ({ route }: Props) =>
  navigationSupportHeader(screens[route.name].title, undefined, false);
