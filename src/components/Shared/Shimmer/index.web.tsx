import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ShimmerProps } from './types';
import { colors } from '@/theme/colors';

/**
 * Web: animates a transform, which the browser runs off the main thread. An animated background
 * would compete with the scripts that run during loading.
 */
export const Shimmer = ({ width = '100%', height, radius = 4, style }: ShimmerProps) => (
  <View aria-hidden style={[styles.place, { width, height, borderRadius: radius }, style]}>
    <View style={styles.light} />
  </View>
);

const styles = StyleSheet.create({
  place: { overflow: 'hidden', backgroundColor: colors.lightColor },
  light: {
    flex: 1,
    backgroundImage: `linear-gradient(90deg, ${colors.lightColor}, ${colors.lightGray}, ${colors.lightColor})`,
    animationKeyframes: [
      { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
    ],
    animationDuration: '1.2s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
