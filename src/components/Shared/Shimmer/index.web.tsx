import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ShimmerProps } from './types';
import { colors } from '@/theme/colors';

/**
 * The browser runs the light beside the page's own code, which has enough to do while things load.
 * It can only do so with what it moves as a whole: an animated background would hold that code up.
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
