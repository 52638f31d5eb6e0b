/*
 * Draws a TabButton for each entry of TAB_ITEMS that has a route in the navigator. TAB_ITEMS
 * decides the order and the look, while the navigator's state and descriptors supply the
 * selection, the route key and the screen's own options. The unread counts are read once here and
 * handed down as plain numbers, which lets the memoized buttons skip renders that don't concern
 * them.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabButton } from './TabButton';
import { TAB_ITEMS } from './tabItems';
import { useUnreadCounts } from './useUnreadCounts';
import { colors } from '@/theme/colors';

/** The bottom tab bar. It is also shown on the tabs that have no button in it. */
export function CustomNavTab({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const unread = useUnreadCounts();

  return (
    <View role="navigation" style={[styles.bar, { paddingBottom: bottom }]}>
      {TAB_ITEMS.map((item) => {
        // The lists are matched by name because their order and length may differ. The index has
        // to be the one in `state.routes`, since `state.index` is compared with it below.
        const at = state.routes.findIndex(({ name }) => name === item.name);
        if (at < 0) return null;
        const { key } = state.routes[at]!;
        const { tabBarAccessibilityLabel, tabBarButtonTestID } = descriptors[key]!.options;
        return (
          <TabButton
            key={key}
            item={item}
            isSelected={state.index === at}
            unread={unread[item.name] ?? 0}
            routeKey={key}
            accessibilityLabel={tabBarAccessibilityLabel}
            testID={tabBarButtonTestID}
            navigation={navigation}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 0.3,
    borderTopColor: colors.blackGray,
    backgroundColor: colors.white,
  },
});
