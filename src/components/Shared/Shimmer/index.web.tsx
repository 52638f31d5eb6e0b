import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ShimmerProps } from './types';
import { colors } from '@/theme/colors';

/** The browser runs the light by itself, also while the page's own code is busy. */
export const Shimmer = ({ width = '100%', height, radius = 4, style }: ShimmerProps) => (
  <View aria-hidden style={[styles.place, { width, height, borderRadius: radius }, style]} />
);

const styles = StyleSheet.create({
  place: {
    backgroundColor: colors.lightColor,
    backgroundImage: `linear-gradient(90deg, ${colors.lightColor}, ${colors.lightGray}, ${colors.lightColor})`,
    backgroundSize: '200% 100%',
    animationKeyframes: [
      { from: { backgroundPosition: '200% 0' }, to: { backgroundPosition: '0 0' } },
    ],
    animationDuration: '1.2s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
