import { navigationBack, navigationSupportHeader, navigationTitle } from './headerPresets';
import { screens } from './screens';
import {
  type BackTarget,
  navigateCrossTabBack,
  navigateToBackTarget,
} from '@/navigation/backTarget';
import type { AppNavigation, ScreenName } from '@/navigation/params';

// Header options shared by many routes, computed from the route.

interface Props {
  navigation: AppNavigation;
  route: { name: ScreenName; params?: { back?: BackTarget } | object };
}

/** The screen's title in the middle of the bar. */
export const titled = ({ route }: Props) => navigationTitle(screens[route.name].title);

const backOf = ({ params }: Props['route']) =>
  params && 'back' in params ? params.back : undefined;

/** A chevron that goes where the route's `back` says and closes the screen, else one screen back. */
export const withBack = ({ navigation, route }: Props) => {
  const back = backOf(route);
  return navigationBack(() =>
    back ? navigateCrossTabBack(navigation, back) : navigation.goBack(),
  );
};

/** Like `withBack`, but the screen stays open in its stack. */
export const withBackToTarget = ({ navigation, route }: Props) => {
  const back = backOf(route);
  return navigationBack(() =>
    back ? navigateToBackTarget(navigation, back) : navigation.goBack(),
  );
};

/** The header of the ticket screens. */
export const supportHeader = ({ route }: Props) =>
  navigationSupportHeader(screens[route.name].title);

export const supportHeaderWithoutBack = ({ route }: Props) =>
  navigationSupportHeader(screens[route.name].title, undefined, false);
