import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_EDGE_H_PADDING, headerPaddingTop } from './headerMetrics';
import { colors } from '@/theme/colors';

/** The container of every custom header. */
export function HeaderBar({ children }: { children: ReactNode }) {
  const { top, left, right } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.bar,
        {
          paddingTop: headerPaddingTop(top),
          paddingLeft: HEADER_EDGE_H_PADDING + left,
          paddingRight: HEADER_EDGE_H_PADDING + right,
        },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: 10,
    backgroundColor: colors.primaryColor,
  },
});
