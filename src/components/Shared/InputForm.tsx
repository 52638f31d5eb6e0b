import { useEffect, useId, useImperativeHandle, useRef } from 'react';
import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { MessageFormError } from './MessageFormError';
import { NorvInput, type NorvInputProps } from './NorvInput';
import { Text } from './Text';
import type { TextInputHandle } from './TextInput';
import { fontSizes } from '@/theme/fontSizes';
import { colors } from '@/theme/colors';

interface Props<Form extends FieldValues> extends Omit<
  NorvInputProps,
  'inputValue' | 'onChange' | 'setOption'
> {
  control: Control<Form>;
  name: FieldPath<Form>;
  error?: string;
  isRequired?: boolean;
  /** Keeps an empty line while there is no error, so that one appearing moves little. */
  hasSpace?: boolean;
}

/** A field of a form, with the message that tells what is wrong with it. */
export function InputForm<Form extends FieldValues>({
  control,
  name,
  error,
  isRequired = false,
  hasSpace = true,
  parentRef,
  ...props
}: Props<Form>) {
  const { field } = useController({ control, name, rules: { required: isRequired } });
  const messageId = useId();
  const input = useRef<TextInputHandle>(null);
  useImperativeHandle(parentRef, () => input.current!);
  // A form that can't be sent leads to the first field that is wrong.
  useEffect(() => field.ref(input.current), [field]);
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
        onChange={field.onChange}
      />
      <View
        nativeID={messageId}
        style={error || hasSpace ? [styles.line, error && props.smallMargin && styles.apart] : null}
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
  apart: { marginTop: 16 },
});
