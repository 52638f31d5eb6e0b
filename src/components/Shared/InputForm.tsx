import { useId } from 'react';
import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { MessageFormError } from './MessageFormError';
import { NorvInput, type NorvInputProps } from './NorvInput';
import { Text } from './Text';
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
  ...props
}: Props<Form>) {
  const { field } = useController({ control, name, rules: { required: isRequired } });
  const messageId = useId();
  return (
    <View style={styles.field}>
      <NorvInput
        onBlur={field.onBlur}
        aria-describedby={error ? messageId : undefined}
        aria-invalid={Boolean(error)}
        accessibilityHint={error}
        {...props}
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
