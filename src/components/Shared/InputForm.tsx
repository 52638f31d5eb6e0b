import { useEffect, useId, useImperativeHandle, useRef } from 'react';
import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { MessageFormError } from './MessageFormError';
import { NorvInput, type NorvInputProps } from './NorvInput';
import { Text } from './Text';
import type { TextInputHandle } from './TextInput';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props<Form extends FieldValues> extends Omit<
  NorvInputProps,
  'inputValue' | 'onChange' | 'setOption'
> {
  control: Control<Form>;
  name: FieldPath<Form>;
  error?: string;
  isRequired?: boolean;
  /** Reserves a line for the error message, to limit the layout shift. */
  hasSpace?: boolean;
  /** With `smallMargin`, the distance between the field and its message. */
  messageGap?: number;
  /** Applied to each change before the value is stored. */
  filter?(text: string): string;
}

/** The mounted inputs of each form, by field name. */
const inputs = new WeakMap<object, Record<string, TextInputHandle | null>>();

/**
 * Focuses a field at once. react-hook-form's `setFocus` waits for a timer, so the keystrokes after
 * Enter could land in the previous field.
 */
export function focusField<Form extends FieldValues>(
  control: Control<Form>,
  name: FieldPath<Form>,
) {
  inputs.get(control)?.[name]?.focus();
}

/** A react-hook-form field with its validation message. */
export function InputForm<Form extends FieldValues>({
  control,
  name,
  error,
  isRequired = false,
  hasSpace = true,
  messageGap = 16,
  filter,
  parentRef,
  ...props
}: Props<Form>) {
  const { field } = useController({ control, name, rules: { required: isRequired } });
  const messageId = useId();
  const input = useRef<TextInputHandle>(null);
  useImperativeHandle(parentRef, () => input.current!);
  // Lets react-hook-form focus the first invalid field on submit.
  useEffect(() => field.ref(input.current), [field]);
  useEffect(() => {
    inputs.set(control, { ...inputs.get(control), [name]: input.current });
  }, [control, name]);
  return (
    <View style={styles.field}>
      <NorvInput
        onBlur={field.onBlur}
        aria-describedby={error ? messageId : undefined}
        aria-invalid={Boolean(error)}
        accessibilityHint={error}
        {...props}
        parentRef={input}
        inputValue={field.value ?? ''}
        onChange={(text) => field.onChange(filter ? filter(text) : text)}
      />
      <View
        nativeID={messageId}
        style={
          error || hasSpace
            ? [styles.line, error && props.smallMargin && { marginTop: messageGap }]
            : null
        }
      >
        {error ? (
          <MessageFormError smallMargin={props.smallMargin}>
            <Icon set="community" name="information-outline" size={15} color={colors.punch} />
            {error}
          </MessageFormError>
        ) : (
          hasSpace && <Text size={fontSizes.smallText}> </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  line: { minHeight: 2 },
});
