import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CountBadge } from '../CountBadge';
import { TAB_ITEMS } from './tabItems';
import { useUnreadCounts } from './useUnreadCounts';
import { Icon } from '@/components/Shared/Icon';
import { markSelected } from '@/components/Shared/markSelected';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { scaled } from '@/theme/fontSizes';

/** The bar at the foot of every tab, also of those that it doesn't show. */
export function CustomNavTab({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const unread = useUnreadCounts();

  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      {TAB_ITEMS.map(({ name, label, icon, selectedIcon, iconSize, screen }) => {
        const at = state.routes.findIndex((route) => route.name === name);
        if (at < 0) return null;
        const { key } = state.routes[at]!;
        const { options } = descriptors[key]!;
        const isSelected = state.index === at;
        const count = unread[name] ?? 0;

        const open = () => {
          const press = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (press.defaultPrevented) return;
          if (screen) navigation.navigate(name, { screen });
          else if (!isSelected) navigation.navigate(name);
        };

        return (
          <Pressable
            key={name}
            accessibilityRole="button"
            {...markSelected(isSelected)}
            accessibilityLabel={
              options.tabBarAccessibilityLabel ?? (count ? `${label}, ${count} não lidas` : label)
            }
            testID={options.tabBarButtonTestID}
            style={styles.item}
            onPress={open}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: key })}
          >
            <View style={styles.icon}>
              <Icon
                {...(isSelected ? selectedIcon : icon)}
                size={iconSize}
                color={isSelected ? colors.black : colors.greenLime}
              />
              <CountBadge count={count} style={styles.badge} testID={`tab-badge-${name}`} />
            </View>
            <Text numberOfLines={1} family={fonts.mono} size={scaled(9)}>
              {label}
            </Text>
          </Pressable>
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
  item: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  icon: { height: 24, justifyContent: 'center' },
  badge: { top: -2, right: -5 },
});
