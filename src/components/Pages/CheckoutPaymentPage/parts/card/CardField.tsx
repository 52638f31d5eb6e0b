import { type ReactNode, useId } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { NorvInput, type NorvInputProps } from '@/components/Shared/NorvInput';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { useTextScale } from '@/components/Shared/textScale';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props extends NorvInputProps {
  error?: string;
  /** Lies on the end of the input, so that the focus ring of a browser surrounds both. */
  mark?: ReactNode;
}

/** Fits the longest label of the fields that share a row. */
const MIN_WIDTH = 136;
/** In a narrower window a whole card number leaves no room for the mark. */
const MIN_WINDOW_FOR_MARK = 300;
const MARK_WIDTH = 60;

/** An input of the card form with its error message. */
export function CardField({ error, mark, ...props }: Props) {
  const messageId = useId();
  const textScale = useTextScale();
  const hasRoom = useWindowDimensions().width >= MIN_WINDOW_FOR_MARK * textScale;
  return (
    <View style={[styles.field, { minWidth: MIN_WIDTH * textScale }]}>
      <View>
        <NorvInput
          smallMargin
          {...props}
          hasError={Boolean(error)}
          aria-describedby={error ? messageId : undefined}
          accessibilityHint={error}
          style={mark && hasRoom ? { paddingRight: MARK_WIDTH * textScale } : undefined}
        />
        {mark && (
          <View style={[styles.mark, hasRoom ? styles.onInput : styles.onBorder]}>{mark}</View>
        )}
      </View>
      <ReadAloud role="alert" nativeID={messageId} text={error} style={styles.message}>
        {error && <Text style={styles.error}>{error}</Text>}
      </ReadAloud>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  mark: { position: 'absolute', right: 0, pointerEvents: 'none' },
  onInput: { top: 16, bottom: 0, justifyContent: 'center' },
  onBorder: { top: 3 },
  // Reserves a line, so that an error message doesn't shift the layout.
  message: { minHeight: 20 },
  error: { color: colors.feedback.errorText, fontSize: fontSizes.fixed.smallText, lineHeight: 18 },
});
