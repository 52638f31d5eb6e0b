/*
 * Shows an agent bubble with three pulsing dots and a caption while someone is typing or a reply
 * is pending. Each dot has an animated clock of its own that runs from 0 to the length of its
 * loop. Opacity and scale are both derived from that clock, so they stay in step with each other.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AgentLayout } from './AgentLayout';
import { ChatAnimatedEntrance } from './ChatAnimatedEntrance';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';
import { colors } from '@/theme/colors';

const DOT_DELAYS_MS = [0, 160, 320];
const PULSE_MS = 280;
const PAUSE_MS = 400;

export const TypingRow = ({ caption }: { caption: string }) => (
  <ChatAnimatedEntrance variant="agent">
    <AgentLayout caption={caption}>
      <View style={styles.dots}>
        {DOT_DELAYS_MS.map((delay) => (
          <TypingDotAnimated key={delay} delay={delay} />
        ))}
      </View>
    </AgentLayout>
  </ChatAnimatedEntrance>
);

function TypingDotAnimated({ delay }: { delay: number }) {
  const [elapsed] = useState(() => new Animated.Value(0));
  // For the dot with delay 160 this is 160 + 560 + 400 = 1120 ms: it rests until 160, peaks at
  // 440, is back at rest at 720 and waits for the end.
  const duration = delay + 2 * PULSE_MS + PAUSE_MS;
  // One timing in a loop runs natively; a sequence would return to JavaScript between its steps.
  useEffect(() => {
    // The target equals the duration and the easing is linear, so the value reads as elapsed
    // milliseconds. The default easing would bend the times of the pulse.
    const config = { toValue: duration, duration, easing: (t: number) => t };
    const loop = Animated.loop(
      Animated.timing(elapsed, { ...config, useNativeDriver: NATIVE_DRIVER }),
    );
    loop.start();
    return () => loop.stop();
  }, [elapsed, duration]);

  // Clamping holds the rest value outside the pulse; otherwise the slopes would run on and the
  // opacity would fall below 0.35. A loop starts and ends at rest, so its restart shows no jump.
  const pulse = (rest: number) =>
    elapsed.interpolate({
      inputRange: [delay, delay + PULSE_MS, delay + 2 * PULSE_MS],
      outputRange: [rest, 1, rest],
      extrapolate: 'clamp',
    });
  const look = { opacity: pulse(0.35), transform: [{ scale: pulse(0.85) }] };
  return <Animated.View style={[styles.dot, look]} />;
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 20 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.primaryColor },
});
