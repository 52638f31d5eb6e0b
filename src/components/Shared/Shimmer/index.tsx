import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ShimmerProps } from './types';
import { colors } from '@/theme/colors';

const SWEEP_MS = 1200;

/** An animated loading placeholder. */
export function Shimmer({ width = '100%', height, radius = 4, style }: ShimmerProps) {
  const window = useWindowDimensions();
  const [sweep] = useState(() => new Animated.Value(-1));
  useEffect(() => {
    const animation = Animated.loop(
      Animated.timing(sweep, { toValue: 1, duration: SWEEP_MS, useNativeDriver: true }),
    );
    animation.start();
    return () => animation.stop();
  }, [sweep]);

  return (
    <View aria-hidden style={[styles.place, { width, height, borderRadius: radius }, style]}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { transform: [{ translateX: Animated.multiply(sweep, window.width) }] },
        ]}
      >
        <LinearGradient
          colors={[colors.lightColor, colors.lightGray, colors.lightColor]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', backgroundColor: colors.lightColor },
});
