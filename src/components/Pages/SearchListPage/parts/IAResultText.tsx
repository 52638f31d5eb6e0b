import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { useReducedMotion } from '@/components/Shared/useReducedMotion';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const REVEAL_MS = 1920;

/** A line of text revealed from left to right by shrinking a cover over it. */
export function IAResultText({ children }: { children: string }) {
  const isStill = useReducedMotion();
  const [cover] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const reveal = Animated.timing(cover, {
      toValue: 0,
      duration: isStill ? 0 : REVEAL_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    reveal.start();
    return () => reveal.stop();
  }, [cover, isStill]);

  return (
    <View>
      <Text numberOfLines={2} style={styles.text}>
        {children}
      </Text>
      <Animated.View
        aria-hidden
        style={[StyleSheet.absoluteFill, styles.cover, { transform: [{ scaleX: cover }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  text: {
    color: colors.tundora,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 19,
  },
  cover: { backgroundColor: colors.white, transformOrigin: 'right' },
});
