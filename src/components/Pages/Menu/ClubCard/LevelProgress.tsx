/*
 * Draws the loaded progress towards the next club level and the pulsing bars shown until it is
 * there. Both parts keep one `Animated.Value` for their whole life and drive it from an effect,
 * whose cleanup stops the animation on unmount or when its input changes. The fill animates a
 * width on the JavaScript side, the pulse only an opacity.
 */
import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, Easing, StyleSheet, View } from 'react-native';
import type { ClubLevels } from './clubLevels';
import { Text } from '@/components/Shared/Text';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';

/**
 * The bar waits this long at its old width before it starts to fill.
 */
const FILL_DELAY_MS = 300;
const FILL_MS = 1500;
/**
 * Length of one half of the pulse; brightening and fading together take two seconds.
 */
const PULSE_MS = 1000;

/**
 * Expects the percentage on a scale of 0 to 100, not as a fraction.
 */
export function LevelProgress({ previousLevel, nextLevel, progressPercentage }: ClubLevels) {
  // The initializer function creates the value once; building it in the render body would restart
  // the bar from 0 at every render.
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Width is a layout property, which the native driver can't animate, hence `useNativeDriver:
    // false`. A changed percentage animates on from the current width, as the value is not reset.
    const fill = Animated.timing(progress, {
      toValue: progressPercentage,
      duration: FILL_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    const cancel = clock.after(FILL_DELAY_MS, () => fill.start());
    // Both calls are needed: `cancel` covers an unmount during the delay, `stopAnimation` one
    // during the fill.
    return () => {
      cancel();
      progress.stopAnimation();
    };
  }, [progress, progressPercentage]);

  const width = progress.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  // The middle label is the rounded midpoint: levels 200 and 1000 give 200, 600 and 1000. With no
  // levels all three read 0, which is why the rows below use the position as key.
  const labels = [previousLevel, Math.round((previousLevel + nextLevel) / 2), nextLevel];

  return (
    <View style={styles.levels}>
      <View style={styles.row}>
        <Text style={styles.text}>{`Nível atual: ${previousLevel}`}</Text>
        <Text style={styles.text}>
          Próximo nível: <Text family={fonts.bold}>{`${nextLevel}`}</Text>
        </Text>
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { width }]} />
      </View>
      <View style={styles.row}>
        {labels.map((label, at) => (
          <Text key={at} style={styles.label}>{`${label}`}</Text>
        ))}
      </View>
    </View>
  );
}

interface BarProps {
  width: DimensionValue;
  height?: number;
  isPulsing: boolean;
}

/**
 * A bar that has never pulsed rests at the lower opacity, 0.3.
 */
export function PulsingBar({ width, height = 16, isPulsing }: BarProps) {
  const [pulse] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // The hooks run in either case; only the loop is skipped.
    if (!isPulsing) return;
    const easing = Easing.inOut(Easing.ease);
    const to = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration: PULSE_MS,
        easing,
        useNativeDriver: NATIVE_DRIVER,
      });
    // Up to 1 and back to 0, so each round ends where the next begins and the loop shows no jump.
    const loop = Animated.loop(Animated.sequence([to(1), to(0)]));
    loop.start();
    return () => loop.stop();
  }, [pulse, isPulsing]);

  // Maps the pulse to opacities from 0.3 to 0.7, so the bar neither vanishes nor turns solid.
  const opacity = pulse.interpolate({ inputRange: [0, 1], outputRange: [0.3, 0.7] });
  return <Animated.View style={[styles.bar, { width, height, opacity }]} />;
}

/** As high as the loaded content, so that the rows below don't move under a finger. */
export const LevelsPlaceholder = ({ isPulsing }: { isPulsing: boolean }) => (
  <>
    <View style={styles.levels}>
      <PulsingBar width="100%" height={12} isPulsing={isPulsing} />
      <View style={styles.row}>
        <PulsingBar width={120} isPulsing={isPulsing} />
        <PulsingBar width={100} isPulsing={isPulsing} />
      </View>
      <View style={styles.row}>
        <PulsingBar width={80} isPulsing={isPulsing} />
        <PulsingBar width={90} isPulsing={isPulsing} />
      </View>
    </View>
    <View style={styles.buttonShape}>
      <PulsingBar width={100} height={36} isPulsing={isPulsing} />
    </View>
  </>
);

const styles = StyleSheet.create({
  levels: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { color: colors.grayTitle, fontSize: fontSizes.fixed.smallText, lineHeight: 16 },
  label: { color: colors.blackGray, fontSize: fontSizes.fixed.caption, lineHeight: 16 },
  track: { height: 12, overflow: 'hidden', borderRadius: 6, backgroundColor: colors.alto },
  fill: { height: 12, borderRadius: 6, backgroundColor: colors.greenLime },
  bar: { borderRadius: 6, backgroundColor: colors.grayBorder },
  buttonShape: { alignItems: 'center', paddingVertical: 2 },
});
