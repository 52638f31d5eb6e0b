import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { NorvInput, type NorvInputProps } from '@/components/Shared/NorvInput';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';

interface Props extends NorvInputProps {
  error?: string;
}

/** A field of the card, with what is wrong in it. */
export function CardField({ error, ...props }: Props) {
  const messageId = useId();
  return (
    <View style={styles.field}>
      <NorvInput
        smallMargin
        {...props}
        style={styles.input}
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
  // A browser's field would else push beyond a narrow box.
  input: { minWidth: 0 },
  field: { flex: 1 },
  // Keeps its line, so that an error moves little.
  message: { minHeight: 20 },
  error: { color: colors.feedback.errorText, fontSize: 13, lineHeight: 18 },
});
