/*
 * Shows a still logo inside a gradient circle that turns once every 1.5 seconds while the
 * component is mounted. A single animated value loops from 0 to 1 and is mapped to the angle of
 * the layer that holds the circle.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { GradientCircle } from './GradientCircle';
import { NorvLogo } from './NorvLogo';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';
import { colors } from '@/theme/colors';

const TURN_MS = 1500;
const RING = [colors.greenLime, colors.lightGray, colors.lightGray];

/** A ring that rotates around the logo. It fades into a `lightGray` background. */
export function LogoRing() {
  // Kept in state so that each render uses the same value; a new one would be cut off from the
  // running loop.
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        useNativeDriver: NATIVE_DRIVER,
        // An endless animation must not block callbacks that wait for interactions to end.
        isInteraction: false,
      }),
    );
    animation.start();
    // The loop has no end of its own, so unmounting has to stop it.
    return () => animation.stop();
  }, [turn]);

  // Both ends of the range look the same, which hides the jump back to 0.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View aria-hidden style={styles.ring}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
        <GradientCircle radius={55} strokeWidth={10} colors={RING} />
      </Animated.View>
      <NorvLogo width={64} height={18} color={colors.greenLime} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
});
