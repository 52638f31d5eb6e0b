/*
 * Draws one button of the tab bar and decides what a tap on it does. A tap is first announced as a
 * `tabPress` event, and only if no listener prevents it does the button look up the tab's current
 * state and navigate. The unread count feeds the accessible name, the spacing of the label and the
 * badge.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { TabItem } from './tabItems';
import { CountBadge } from '@/components/Shared/CountBadge';
import { Icon } from '@/components/Shared/Icon';
import { markSelected } from '@/components/Shared/markSelected';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  item: TabItem;
  isSelected: boolean;
  unread: number;
  routeKey: string;
  accessibilityLabel?: string;
  testID?: string;
  navigation: BottomTabBarProps['navigation'];
}

/** Memoized, because the bar re-renders on every navigation. */
export const TabButton = memo(function TabButton(props: Props) {
  const { item, isSelected, unread, routeKey: target, navigation, testID } = props;
  const { name, label, icon, selectedIcon, iconSize, screen } = item;
  // A label from the screen's options wins. Otherwise the count becomes part of the name: 150
  // gives "Atendimento, 150 não lidas", 1 gives the singular "não lida", and 0 leaves the bare
  // label.
  const {
    accessibilityLabel = unread
      ? `${label}, ${unread} ${unread === 1 ? 'não lida' : 'não lidas'}`
      : label,
  } = props;

  const open = () => {
    const press = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (press.defaultPrevented) return;
    // Read at the moment of the tap, because the memoized button gets no prop that follows the
    // tab's nested state.
    const { state } = navigation.getState().routes.find(({ key }) => key === target)!;
    // A tab whose nested navigator has no state yet gives an undefined `shown`, so a tab with a
    // first screen is then sent to it explicitly.
    const { name: shown, params } = state?.routes[state.index ?? 0] ?? {};
    // Navigating to the screen that is already shown would re-render all of it.
    const isThere = !screen || (shown === screen && !params);
    // If "home" shows another screen, or "initial" with params, the tap goes to "initial". If
    // "initial" is already shown without params, the tap only switches to the tab, and on the
    // selected tab it does nothing.
    if (!isThere) navigation.navigate(name, { screen });
    else if (!isSelected) navigation.navigate(name);
  };

  return (
    <Pressable
      accessibilityRole="button"
      {...markSelected(isSelected)}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={styles.button}
      onPress={open}
      onLongPress={() => navigation.emit({ type: 'tabLongPress', target })}
    >
      {/* Label, blank, badge: the visible text must read like the accessible name. */}
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.85}
        family={fonts.mono}
        size={fontSizes.tiny}
      >
        {unread ? `${label} ` : label}
      </Text>
      <View style={styles.icon}>
        <Icon
          {...(isSelected ? selectedIcon : icon)}
          size={iconSize}
          color={isSelected ? colors.black : colors.greenLime}
        />
        <CountBadge count={unread} style={styles.badge} testID={`tab-badge-${name}`} />
      </View>
    </Pressable>
  );
});

/**
 * `column-reverse` draws the label below the icon although it comes first in the tree, where its
 * position sets the reading order.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'column-reverse',
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { height: 24, justifyContent: 'center' },
  badge: { top: -2, right: -5 },
});
