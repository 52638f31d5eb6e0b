import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { GradientCircle } from '@/components/Shared/GradientCircle';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export const PROCESSING = 'Processando Pagamento';

const TURN_MS = 1500;

/** Covers every screen while an order is being placed. */
export function SuperappPaymentLoader() {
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
    return () => animation.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View style={styles.screen}>
      <View aria-hidden style={styles.ring}>
        <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
          <GradientCircle radius={55} strokeWidth={10} colors={RING} />
        </Animated.View>
        <NorvLogo width={64} height={18} color={colors.greenLime} />
      </View>
      <ReadAloud role="alert" text={PROCESSING}>
        <Text style={styles.text}>{PROCESSING}</Text>
      </ReadAloud>
    </View>
  );
}

const RING = [colors.greenLime, colors.lightGray, colors.lightGray];

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: colors.lightGray,
  },
  ring: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
  text: {
    width: 200,
    color: colors.primaryColorDark,
    fontFamily: fonts.bold,
    fontSize: 22,
    textAlign: 'center',
  },
});
