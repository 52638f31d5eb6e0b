import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { drawWords } from './drawWords';
import { Text } from './Text';
import { fonts } from '@/theme/fonts';
import { colors } from '@/theme/colors';

export interface ChoiceProps {
  /** The caller keeps the tick, and flips it here. */
  onChange?(): void;
  value?: boolean;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  checkColor?: string;
  disabled?: boolean;
  /** What a screen reader says where neither label nor children hold words. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

interface Props extends ChoiceProps {
  mark: ReactNode;
  style: StyleProp<ViewStyle>;
}

/** What the two check boxes share: the mark, the words beside it, and the press. */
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
      {drawWords(children, words)}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  words: { flexShrink: 1, marginLeft: 10, color: colors.doveGray, fontFamily: fonts.text },
});
