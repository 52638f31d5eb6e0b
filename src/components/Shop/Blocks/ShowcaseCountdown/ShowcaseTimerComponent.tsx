import { StyleSheet, View } from 'react-native';
import { CountdownBoxes } from '../CountdownBoxes';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  endAt: number;
  themeMode?: string;
  onExpire(): void;
}

const LABELS = ['Dias', 'Horas', 'Min', 'Seg'];

export function ShowcaseTimerComponent({ endAt, themeMode, onExpire }: Props) {
  const isDark = themeMode === 'dark';
  const digits = [styles.digits, isDark && styles.lightText];
  return (
    <CountdownBoxes
      endAt={endAt}
      labels={LABELS}
      onExpire={onExpire}
      style={styles.row}
      separator={<Text style={digits}>:</Text>}
      renderUnit={(value, label) => (
        <View style={styles.unit}>
          <View style={[styles.box, isDark && styles.darkBox]}>
            <Text style={digits}>{value}</Text>
          </View>
          <Text size={fontSizes.fixed.micro} color={isDark ? colors.cloudy : colors.grayNeutral}>
            {label}
          </Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: 2 },
  unit: { alignItems: 'center', gap: 2 },
  box: {
    minWidth: 28,
    borderWidth: 1,
    borderColor: colors.greenLime,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
  darkBox: { backgroundColor: '#111111' },
  digits: {
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.text,
    lineHeight: 24,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  lightText: { color: colors.white },
});
