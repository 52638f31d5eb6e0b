/*
 * Shows one masked numeric field of the age form with its error below, taking value, error and
 * locked state from the form passed in.
 */
import { StyleSheet } from 'react-native';
import type { AgeForm } from '../useAgeVerificationForm';
import { InputForm } from '@/components/Shared/InputForm';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/**
 * `name` is both the field's key in the form's values and the key of its error, so it has to match
 * the schema.
 */
interface Props {
  form: AgeForm;
  name: 'document' | 'birthDate';
  label: string;
  mask: string;
  hint: string;
}

export function AgeField({ form, ...props }: Props) {
  // Undefined while the field has no error, which also leaves out the alert below.
  const error = form.errors[props.name]?.message;
  // After the back end rejects the data, highlightFields marks both fields although neither has an
  // error text of its own.
  const hasError = form.highlightFields || Boolean(error);
  return (
    <>
      <InputForm
        {...props}
        control={form.control}
        keyboardType="numeric"
        inputHeight={40}
        smallMargin
        hasSpace={false}
        editable={!form.isSubmitting}
        locked={form.isLocked}
        hasError={hasError}
        aria-invalid={hasError}
        accessibilityHint={error}
      />
      {error ? (
        <ReadAloud role="alert" text={error}>
          <Text style={styles.error}>{error}</Text>
        </ReadAloud>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: -4, color: colors.feedback.errorText, fontSize: fontSizes.fixed.caption },
});
