import { useId } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { NorvInput, type NorvInputProps } from '@/components/Shared/NorvInput';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props extends NorvInputProps {
  error?: string;
}

/** Fits the longest label of the fields that share a row. */
const MIN_WIDTH = 136;

/** An input of the card form with its error message. */
export function CardField({ error, ...props }: Props) {
  const messageId = useId();
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.field, { minWidth: MIN_WIDTH * fontScale }]}>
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
  error: { color: colors.feedback.errorText, fontSize: fontSizes.fixed.smallText, lineHeight: 18 },
});
