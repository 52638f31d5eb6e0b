import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { wrapStrings } from './wrapStrings';
import { Text } from './Text';
import { fonts } from '@/theme/fonts';
import { colors } from '@/theme/colors';

export interface ChoiceProps {
  /** The caller holds the checked state and toggles it here. */
  onChange?(): void;
  value?: boolean;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  checkColor?: string;
  disabled?: boolean;
  /** The accessible name when neither label nor children contain text. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

interface Props extends ChoiceProps {
  mark: ReactNode;
  style: StyleProp<ViewStyle>;
}

/** The pressable row with mark and label that both check boxes use. */
export function ChoiceRow({ mark, style, onChange, label, labelStyle, children, ...props }: Props) {
  const { value = false, disabled = false, accessibilityLabel, testID } = props;
  const words = (text: ReactNode) => <Text style={[styles.words, labelStyle]}>{text}</Text>;
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={value}
      aria-disabled={disabled}
      {...{ accessibilityLabel, testID, disabled }}
      hitSlop={8}
      onPress={() => onChange?.()}
      style={[styles.row, style]}
    >
      {mark}
      {label ? words(label) : null}
      {wrapStrings(children, words)}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  words: { flexShrink: 1, marginLeft: 10, color: colors.doveGray, fontFamily: fonts.text },
});
