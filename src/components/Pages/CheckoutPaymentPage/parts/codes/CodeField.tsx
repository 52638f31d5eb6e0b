/*
 * Draws the input, button and result line that the coupon and voucher fields have in common. It
 * holds no state of its own: the text, the busy flag and the result come in as props, and typing
 * and applying go back out through callbacks. The same apply callback serves the button and the
 * keyboard's send key.
 */
import { StyleSheet, View } from 'react-native';
import { NewNorvInput } from '@/components/Shared/NewNorvInput';
import { NorvButton } from '@/components/Shared/NorvButton';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { useTextScale } from '@/components/Shared/textScale';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/**
 * The outcome of an attempt to apply a code. `isInvalid` picks the error colour, and `message` is
 * both displayed and handed to the screen reader.
 */
export interface CodeResult {
  isInvalid: boolean;
  message: string;
}

interface Props {
  label: string;
  placeholder: string;
  text: string;
  onChange(text: string): void;
  /**
   * The send key calls this without the button's check for blank text, so the handler has to check
   * the code again itself.
   */
  onApply(): void;
  isBusy: boolean;
  disabled?: boolean;
  /**
   * While this is missing, no message is drawn and there is no text to read aloud.
   */
  result?: CodeResult;
}

/** Fits the longer placeholder. On a narrower screen the button moves below the input. */
const FIELD_WIDTH = 230;

/** An input for a code, with its apply button and result message. */
export function CodeField(props: Props) {
  const { label, placeholder, text, onChange, onApply, isBusy, disabled = false, result } = props;
  // The input's base width follows the text size: at a scale of 1.5 it is 230 * 1.5 = 345, so
  // larger text makes the button wrap sooner.
  const textScale = useTextScale();
  return (
    <View>
      <View style={styles.row}>
        <View style={[styles.field, { flexBasis: FIELD_WIDTH * textScale }]}>
          <NewNorvInput
            label={label}
            placeholder={placeholder}
            inputValue={text}
            onChange={onChange}
            onSubmitEditing={onApply}
            returnKeyType="send"
            autoCapitalize="characters"
            autoCorrect={false}
            editable={!disabled}
            style={styles.input}
          />
        </View>
        <NorvButton
          variant="inline"
          aria-label={`Aplicar ${label.toLowerCase()}`}
          isBusy={isBusy}
          disabled={disabled || !text.trim()}
          onPress={onApply}
          style={styles.button}
        >
          {isBusy ? null : 'Aplicar'}
        </NorvButton>
      </View>
      <ReadAloud text={result?.message}>
        {result && (
          <Text style={[styles.message, result.isInvalid && styles.invalid]}>{result.message}</Text>
        )}
      </ReadAloud>
    </View>
  );
}

/**
 * On a shared line, spare width is split 100 to 1 between field and button, so 101 spare units
 * give the button just one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  field: {
    // The button grows only when it has a line of its own.
    flexGrow: 100,
    flexShrink: 1,
    flexDirection: 'row',
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.inputBorder,
    backgroundColor: colors.white,
  },
  button: { flexGrow: 1 },
  input: { flex: 1, marginVertical: 0, outlineWidth: 0 },
  message: {
    marginTop: 8,
    color: colors.greenBadgeColor,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
  },
  invalid: { color: colors.feedback.errorText },
});
