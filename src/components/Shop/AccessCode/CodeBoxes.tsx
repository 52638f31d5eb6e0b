import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { CODE_LENGTH, enterCode } from './enterCode';
import { SensitiveView } from '@/analytics/sessionRecording';
import { TextInput, type TextInputHandle } from '@/components/Shared/TextInput';
import { keyboard } from '@/platform/keyboard';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** One entry per box: a digit or ''. */
  digits: string[];
  onChange(digits: string[]): void;
}

/** One box per digit of the e-mailed code. A pasted code fills all of them. */
export function CodeBoxes({ digits, onChange }: Props) {
  const boxes = useRef<(TextInputHandle | null)[]>([]);

  function change(at: number, text: string): void {
    const entry = enterCode(digits, at, text);
    if (!entry) return;
    onChange(entry.digits);
    if (entry.next === CODE_LENGTH) keyboard.dismiss();
    else boxes.current[entry.next]?.focus();
  }

  return (
    <SensitiveView style={styles.row}>
      {digits.map((digit, at) => (
        // No `maxLength`: it would cut a pasted code to its first digit.
        <TextInput
          key={at}
          autoFocus={at === 0}
          ref={(box) => void (boxes.current[at] = box)}
          accessibilityLabel={`Dígito ${at + 1} de ${CODE_LENGTH}`}
          autoComplete={at === 0 ? 'one-time-code' : 'off'}
          keyboardType="number-pad"
          value={digit}
          onChangeText={(text) => change(at, text)}
          onKeyPress={(event) => {
            if (event.nativeEvent.key !== 'Backspace' || digit || at === 0) return;
            // A browser would otherwise apply the key to the box that takes the focus.
            event.preventDefault();
            boxes.current[at - 1]?.focus();
          }}
          style={styles.box}
        />
      ))}
    </SensitiveView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  box: {
    width: 40,
    height: 40,
    padding: 0,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 8,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
});
