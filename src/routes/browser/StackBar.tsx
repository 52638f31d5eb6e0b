import type { StackNavigationOptions } from '@react-navigation/stack';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/components/Shared/Text';

const BAR_HEIGHT = 56;

interface Props {
  title: string;
  options: StackNavigationOptions;
}

/** The browser's version of React Navigation's header, built from the same options. */
export function StackBar({ title: name, options }: Props) {
  const { top } = useSafeAreaInsets();
  const { title = name, headerTitle = title, headerLeft, headerRight } = options;
  const isCentred = options.headerTitleAlign !== 'left';
  return (
    <View
      style={[
        styles.bar,
        { height: BAR_HEIGHT + top, paddingTop: top },
        options.headerStyle as StyleProp<ViewStyle>,
        options.headerTransparent && styles.transparent,
      ]}
    >
      <View style={isCentred && styles.side}>{headerLeft?.({})}</View>
      <View style={styles.title}>
        {headerTitle === '' ? null : typeof headerTitle === 'string' ? (
          <Text
            accessibilityRole="header"
            aria-level={1}
            numberOfLines={1}
            style={options.headerTitleStyle as StyleProp<TextStyle>}
          >
            {headerTitle}
          </Text>
        ) : (
          headerTitle({ children: title })
        )}
      </View>
      <View style={[styles.side, styles.right]}>{headerRight?.({})}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  transparent: { position: 'absolute', zIndex: 1, width: '100%' },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flexShrink: 1, marginHorizontal: 16 },
});
