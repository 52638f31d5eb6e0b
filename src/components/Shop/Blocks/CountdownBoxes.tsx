import { useFocusEffect } from '@react-navigation/native';
import { Fragment, type ReactNode, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clock } from '@/utils/clock';
import { diffToDHMS, pad2 } from '@/utils/timeLeft';

interface Props {
  /** In milliseconds since 1970. */
  endAt: number;
  /** For days, hours, minutes and seconds. */
  labels?: readonly string[];
  renderUnit(value: string, label: string): ReactNode;
  separator?: ReactNode;
  /** Called once per `endAt`, when the time is up. */
  onExpire?(): void;
  style?: StyleProp<ViewStyle>;
}

const LABELS = ['DIAS', 'HORAS', 'MIN', 'SEG'];

/** The four units of a countdown. It re-renders only itself, and only while its screen is focused. */
export function CountdownBoxes({ endAt, labels = LABELS, onExpire, ...look }: Props) {
  const [now, setNow] = useState(clock.now);
  const { days, hours, minutes, seconds, isOver } = diffToDHMS(endAt, now);

  useFocusEffect(
    useCallback(() => {
      function tick() {
        setNow(clock.now());
        if (!(endAt > clock.now())) stop();
      }
      const stop = clock.every(1000, tick);
      tick();
      return stop;
    }, [endAt]),
  );

  const expire = useEffectEvent(() => onExpire?.());
  useEffect(() => {
    if (isOver) expire();
  }, [isOver, endAt]);

  return (
    <View
      accessible
      role="timer"
      aria-label={`Contagem regressiva: ${days} dias, ${hours} horas, ${minutes} minutos e ${seconds} segundos`}
      style={[styles.row, look.style]}
    >
      {[days, hours, minutes, seconds].map((value, at) => (
        <Fragment key={at}>
          {at > 0 && look.separator}
          {look.renderUnit(pad2(value), labels[at]!)}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
