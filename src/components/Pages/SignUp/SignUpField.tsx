import type { ComponentProps } from 'react';
import { type FieldValues, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { InputForm } from '@/components/Shared/InputForm';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

type Props<Form extends FieldValues> = ComponentProps<typeof InputForm<Form>> & {
  /** Shown while the field's own rules pass. */
  notice?: string;
};

/** A form field whose return key stays inside the form, with its error message below it. */
export function SignUpField<Form extends FieldValues>({ notice, ...props }: Props<Form>) {
  const { fieldState } = useController({ control: props.control, name: props.name });
  const message = fieldState.error?.message ?? notice;
  return (
    <View>
      <InputForm
        returnKeyType="go"
        submitBehavior="submit"
        hasSpace={false}
        hasError={Boolean(message)}
        aria-invalid={Boolean(message)}
        accessibilityHint={message}
        {...props}
      />
      <View style={styles.line}>
        {message ? (
          <ReadAloud accessible role="alert" text={message} style={styles.row}>
            <Icon set="community" name="information-outline" size={18} color={colors.punch} />
            <Text color={colors.punch} size={fontSizes.note} style={styles.message}>
              {message}
            </Text>
          </ReadAloud>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // One line is reserved, so that the fields don't move while the customer types.
  line: { minHeight: 18, marginTop: -12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  message: { flexShrink: 1 },
});
