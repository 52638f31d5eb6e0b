import type { BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { createDrawerNavigator } from '@react-navigation/drawer';
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  DrawerRouter,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { createStackNavigator } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeptRoutes } from './browser/KeptRoutes';
import { StackView } from './browser/StackView';
import type { RootParams, ScreenParams, TabParams } from './params';

// The same routes and rules as on the phone, drawn without its gestures, transitions and panel:
// the kit's own views would bring another fifth of the first load.

type Props = DefaultNavigatorOptions<any, any, any, any, any, any>;

function RootNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(DrawerRouter, props);
  return render(<KeptRoutes state={state} descriptors={descriptors} />);
}

function TabNavigator({
  tabBar,
  ...props
}: Props & { tabBar: (props: BottomTabBarProps) => ReactNode }) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(TabRouter, {
    ...props,
    // The browser's back button leads through the tabs in the order in which they were seen.
    backBehavior: 'fullHistory',
  });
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

export const ScaleFromCenterAndroid = {};
export const FadeFromRightAndroid = {};
