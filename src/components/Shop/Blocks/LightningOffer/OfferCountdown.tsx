import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';
import { diffToDHMS, pad2 } from '@/utils/timeLeft';

interface Props {
  endAt: number;
  /** Counts down to the end of the local day instead of `endAt`. */
  isByPeriod?: boolean;
  /** Keep its identity stable. */
  onEnd(): void;
}

/** All banners share one timer: the last one to start, or to regain the focus, takes it. */
let stopSharedTimer: (() => void) | undefined;

function startSharedTimer(tick: () => void) {
  stopSharedTimer?.();
  stopSharedTimer = clock.every(1000, tick);
  return stopSharedTimer;
}

/** Empty until its first tick. */
export function OfferCountdown({ endAt, isByPeriod, onEnd }: Props) {
  const [now, setNow] = useState<number>();
  useFocusEffect(
    useCallback(
      () => startSharedTimer(() => (clock.now() > endAt ? onEnd() : setNow(clock.now()))),
      [endAt, onEnd],
    ),
  );
  if (now === undefined) return null;

  const end = isByPeriod ? new Date(now).setHours(23, 59, 59, 999) : endAt;
  const { days, hours, minutes, seconds } = diffToDHMS(end, now);
  const time = `${pad2(hours)}h${pad2(minutes)}m${pad2(seconds)}s`;
  return (
    <View role="timer" style={styles.box}>
      <Text size={fontSizes.fixed.note} color={colors.white}>
        {isByPeriod ? 'Termina em' : `Termina em ${pad2(days)} dias`}
      </Text>
      <Text
        family={fonts.bold}
        size={fontSizes.fixed.subtitle}
        color={colors.white}
        style={styles.time}
      >
        {isByPeriod ? time : ` ${time}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    bottom: 8,
    left: 8,
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    pointerEvents: 'none',
  },
  time: { fontVariant: ['tabular-nums'] },
});
