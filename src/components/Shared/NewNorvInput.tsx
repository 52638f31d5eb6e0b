import { StyleSheet, View } from 'react-native';
import { TextInput, type TextInputProps } from './TextInput';

interface Props extends Omit<TextInputProps, 'onChange'> {
  inputValue?: string;
  /** Called as `setOption(inputName, text)`; `onChange` is then left alone. */
  setOption?(name: string, text: string): void;
  inputName?: string;
  onChange?(text: string): void;
  /** Receives the field, so that a screen can move the focus. */
  parentRef?: TextInputProps['ref'];
  /** Keeps the field at its natural size instead of filling its parent. */
  withoutFlex?: boolean;
  /** For screen readers alone: what is seen is the placeholder. */
  label?: string;
}

/** A field without label, border or ground of its own: whoever uses it draws the box. */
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
