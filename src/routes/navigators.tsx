/*
 * Creates the phone's drawer, tab and stack navigators, each typed by its own table of route
 * parameters. Importers use the same path on both platforms, so an export added here needs a
 * counterpart of the same name in the browser's file.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { createStackNavigator, TransitionPresets } from '@react-navigation/stack';
import type { RootParams, ScreenParams, TabParams } from '@/navigation/params';
import { CustomDrawerNav } from '@/components/Shop/DrawerMenu/CustomDrawerNav';

// The browser uses lighter navigators (navigators.web.tsx).
export const Drawer = createDrawerNavigator<RootParams>();
export const Tab = createBottomTabNavigator<TabParams>();
export const Stack = createStackNavigator<ScreenParams>();

export const { ScaleFromCenterAndroid, FadeFromRightAndroid } = TransitionPresets;

export const drawerContent = (props: DrawerContentComponentProps) => <CustomDrawerNav {...props} />;
