import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { NorvInput, type NorvInputProps } from '@/components/Shared/NorvInput';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';

interface Props extends NorvInputProps {
  error?: string;
}

/** An input of the card form with its error message. */
export function CardField({ error, ...props }: Props) {
  const messageId = useId();
  return (
    <View style={styles.field}>
      <NorvInput
        smallMargin
        {...props}
        hasError={Boolean(error)}
        aria-describedby={error ? messageId : undefined}
        accessibilityHint={error}
      />
      <ReadAloud role="alert" nativeID={messageId} text={error} style={styles.message}>
        {error && <Text style={styles.error}>{error}</Text>}
      </ReadAloud>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  // Reserves a line, so that an error message doesn't shift the layout.
  message: { minHeight: 20 },
  error: { color: colors.feedback.errorText, fontSize: 13, lineHeight: 18 },
});
