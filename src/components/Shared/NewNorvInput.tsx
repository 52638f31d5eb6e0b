import { StyleSheet, View } from 'react-native';
import { TextInput, type TextInputProps } from './TextInput';

interface Props extends Omit<TextInputProps, 'onChange'> {
  inputValue?: string;
  /** Called as `setOption(inputName, text)` instead of `onChange`. */
  setOption?(name: string, text: string): void;
  inputName?: string;
  onChange?(text: string): void;
  /** A ref to the input, for moving the focus. */
  parentRef?: TextInputProps['ref'];
  /** Keeps the field at its natural size instead of filling its parent. */
  withoutFlex?: boolean;
  /** The accessible name. Only the placeholder is visible. */
  label?: string;
}

/** An input without label, border or background: the caller renders the box. */
export function NewNorvInput({
  inputValue,
  setOption,
  inputName = '',
  onChange,
  parentRef,
  withoutFlex,
  label,
  style,
  ...props
}: Props) {
  return (
    <View style={[styles.margin, !withoutFlex && styles.filling]}>
      <TextInput
        accessibilityLabel={label ?? props.placeholder}
        {...props}
        ref={parentRef}
        value={inputValue}
        onChangeText={(text) => (setOption ? setOption(inputName, text) : onChange?.(text))}
        style={[styles.margin, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  margin: { marginVertical: 3 },
  filling: { flex: 1 },
});
