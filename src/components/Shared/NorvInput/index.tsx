import { StyleSheet, type TextStyle, View } from 'react-native';
import { Icon } from '../Icon';
import type { TextInputProps } from '../TextInput';
import { FloatingLabelField, type FloatingLabelProps } from './FloatingLabelField';
import { colors } from '@/theme/colors';

export interface NorvInputProps extends Omit<FloatingLabelProps, 'boxStyle' | 'value'> {
  inputValue?: string;
  /** Called as `setOption(inputName, text)` instead of `onChange`. */
  setOption?(name: string, text: string): void;
  inputName?: string;
  onChange?(text: string): void;
  /** A ref to the input, for moving the focus. */
  parentRef?: TextInputProps['ref'];
  inputHeight?: number;
  textInputAlign?: TextStyle['textAlign'];
  paddingBottom?: number;
  /** Keeps the white background when the field is not editable. */
  whiteBackground?: boolean;
  smallMargin?: boolean;
  /** Read-only, with a lock icon. */
  locked?: boolean;
  noBorder?: boolean;
  uppercase?: boolean;
  disabled?: boolean;
}

const TEXT_HEIGHT = 60;
const MULTILINE_HEIGHT = 103;

/** The standard form field: a bordered box with its label on the border. */
export function NorvInput({
  inputValue = '',
  setOption,
  inputName = '',
  onChange,
  parentRef,
  inputHeight,
  textInputAlign = 'left',
  paddingBottom = 10,
  whiteBackground = false,
  smallMargin = false,
  locked = false,
  noBorder = false,
  uppercase = false,
  disabled = false,
  ...props
}: NorvInputProps) {
  const { multiline, hasError } = props;
  const editable = locked ? false : props.editable;
  const height = inputHeight || (multiline ? MULTILINE_HEIGHT : TEXT_HEIGHT);
  const isWhite = editable !== false || whiteBackground;
  return (
    <View style={smallMargin ? styles.smallMargin : styles.margin}>
      <FloatingLabelField
        {...props}
        ref={parentRef}
        value={inputValue}
        onChangeText={(text) => (setOption ? setOption(inputName, text) : onChange?.(text))}
        editable={disabled ? false : editable}
        rightComponent={locked ? lock : props.rightComponent}
        boxStyle={[
          styles.box,
          { height },
          !isWhite && styles.gray,
          hasError && styles.error,
          noBorder && styles.noBorder,
        ]}
        style={[
          styles.text,
          { textAlign: textInputAlign },
          // The input fills the box, so that a click anywhere in it focuses the input.
          multiline && {
            paddingTop: 14,
            paddingBottom: Math.max(paddingBottom, height - (inputHeight || TEXT_HEIGHT)),
          },
          uppercase && styles.uppercase,
          props.style,
        ]}
      />
    </View>
  );
}

const lock = (
  <Icon
    set="community"
    name="lock-outline"
    size={20}
    color={colors.black}
    style={{ alignSelf: 'center', marginRight: 8 }}
  />
);

const styles = StyleSheet.create({
  margin: { marginVertical: 16 },
  // Room for the upper half of the label.
  smallMargin: { paddingTop: 16 },
  box: {
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  gray: { backgroundColor: colors.lightGrayBackground },
  error: { borderColor: colors.feedback.dangerBorder },
  noBorder: { borderWidth: 0 },
  text: {
    flex: 1,
    height: '100%',
    paddingHorizontal: 8,
    // The label overlaps the top edge of the box.
    paddingTop: 4,
    paddingBottom: 0,
    // The focus ring of a browser follows the box's corners.
    borderRadius: 7,
    color: colors.blackGray,
  },
  uppercase: { textTransform: 'uppercase' },
});
