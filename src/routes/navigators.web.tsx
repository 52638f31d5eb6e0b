/*
 * Builds the browser's navigators from React Navigation's routers and the app's own views. In each
 * one `useNavigationBuilder` turns the child screens into a state and descriptors, a view draws
 * them, and `render` wraps the result in the context that nested navigators need. The navigator
 * packages are imported for their types alone, which disappear at build time and so add nothing to
 * the download.
 */
import type { BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { createDrawerNavigator } from '@react-navigation/drawer';
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  DrawerRouter,
  StackRouter,
  TabActions,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { createStackNavigator } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeptRoutes } from './browser/KeptRoutes';
import { StackView } from './browser/StackView';
import type { RootParams, ScreenParams, TabParams } from '@/navigation/params';

// The phone's routers without gestures, transitions or the drawer panel. React Navigation's own
// views would add a fifth to the first load.

type Props = DefaultNavigatorOptions<any, any, any, any, any, any>;

function RootNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(DrawerRouter, props);
  return render(<KeptRoutes state={state} descriptors={descriptors} />);
}

/** A tab opened by its address has no history: going back opens the home, as on the phone. */
const HomewardTabRouter: typeof TabRouter = (options) => {
  const router = TabRouter(options);
  return {
    ...router,
    getStateForAction(state, action, config) {
      const next = router.getStateForAction(state, action, config);
      // The tab router answers null to `GO_BACK` when its history is used up. On the third tab
      // without history, this jumps to the first tab. On the first tab the null is passed on, so
      // that a parent navigator can handle the action.
      if (next || action.type !== 'GO_BACK' || state.index === 0) return next;
      return router.getStateForAction(state, TabActions.jumpTo(state.routeNames[0]!), config);
    },
  };
};

function TabNavigator({
  tabBar,
  ...props
}: Props & { tabBar: (props: BottomTabBarProps) => ReactNode }) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(HomewardTabRouter, {
    ...props,
    // The browser's Back button returns through the tabs in the order visited.
    backBehavior: 'fullHistory',
  });
  // The cast hides that the bar receives just these three props; a `tabBar` that reads `insets`
  // would find undefined.
  return render(
    <View style={styles.fill}>
      <KeptRoutes state={state} descriptors={descriptors} />
      {tabBar({ state, descriptors, navigation } as unknown as BottomTabBarProps)}
    </View>,
  );
}

function StackNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(<StackView state={state} descriptors={descriptors} />);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * The casts give these navigators the phone's types, so shared code compiles against one API. The
 * compiler therefore accepts options that the views here may not draw.
 */
export const Drawer = createNavigatorFactory(RootNavigator)() as unknown as ReturnType<
  typeof createDrawerNavigator<RootParams>
>;
export const Tab = createNavigatorFactory(TabNavigator)() as unknown as ReturnType<
  typeof createBottomTabNavigator<TabParams>
>;
export const Stack = createNavigatorFactory(StackNavigator)() as unknown as ReturnType<
  typeof createStackNavigator<ScreenParams>
>;

export const drawerContent = undefined;

/**
 * Spreading an empty object adds nothing, so the presets built on these two keep only their own
 * flags.
 */
export const ScaleFromCenterAndroid = {};
export const FadeFromRightAndroid = {};
