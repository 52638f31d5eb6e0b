/*
 * Renders a controlled text field with an attach and a send button, and above it a row with the
 * chosen file's name, if there is one. The component keeps no state: the caller owns the text and
 * the file, and changes them in the callbacks. Sending can start from the button, from the
 * keyboard's submit event or from Enter in a browser, and all three call the same `onSend`.
 * `editable` locks the field and the send button, and also the attach button unless `canAttach`
 * says otherwise.
 */
import type { Ref } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { type GlyphName, Icon } from './Icon';
import { Text } from './Text';
import { TextInput, type TextInputHandle, type TextInputProps } from './TextInput';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  ref?: Ref<TextInputHandle>;
  /**
   * The field shows exactly this value, so `onChangeText` has to store the new text, or typing has
   * no effect.
   */
  text: string;
  /** The chosen picture, which goes with the next message. */
  fileName?: string;
  placeholder?: string;
  /** A single line with the phone's keypad. */
  isPhone?: boolean;
  editable: boolean;
  canAttach?: boolean;
  /**
   * Swaps the send icon for a spinner. It doesn't disable the button, which depends on `editable`,
   * `text` and `fileName`.
   */
  isSending?: boolean;
  onChangeText(text: string): void;
  /**
   * Not called while `editable` is false.
   */
  onFocus?(): void;
  onAttach(): unknown;
  onRemoveFile(): void;
  /**
   * May return a promise. It is neither awaited nor caught here, so the caller handles a failed
   * send.
   */
  onSend(): unknown;
}

/** The end of a conversation: a text field with buttons to attach a picture and to send. */
export function MessageComposer({ ref, ...props }: Props) {
  const { text, fileName, placeholder = 'Envie uma mensagem', isPhone, editable } = props;
  // Without `canAttach`, attaching follows `editable`. An explicit `true` keeps the attach button
  // working beside a locked field.
  const { canAttach = editable, isSending, onFocus, onSend } = props;

  /** A browser ignores `submitBehavior` and would insert a line break. */
  const sendOnEnter: TextInputProps['onKeyPress'] = (event) => {
    // React Native's event type lacks the browser's fields, hence the cast to optional ones. While
    // `isComposing` is true, Enter confirms the input method's suggestion and must not send.
    // Shift+Enter also returns early and keeps its line break.
    const { key, shiftKey, isComposing } = event.nativeEvent as Partial<KeyboardEvent>;
    // Only a browser reports `shiftKey`. A phone's key also fires `onSubmitEditing`.
    if (key !== 'Enter' || shiftKey !== false || isComposing) return;
    event.preventDefault();
    void onSend();
  };

  return (
    <>
      {fileName && (
        <View style={styles.row}>
          <Text
            size={fontSizes.fixed.smallText}
            numberOfLines={1}
            ellipsizeMode="middle"
            style={styles.file}
          >
            {`Arquivo selecionado: ${fileName}`}
          </Text>
          <IconButton label="Remover arquivo" icon="x" onPress={props.onRemoveFile} />
        </View>
      )}
      <View style={styles.row}>
        <TextInput
          ref={ref}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={editable ? colors.grayTitle : colors.cloudy}
          value={text}
          editable={editable}
          multiline={!isPhone}
          keyboardType={isPhone ? 'phone-pad' : 'default'}
          autoCorrect={false}
          autoComplete="off"
          spellCheck={false}
          returnKeyType="send"
          submitBehavior="submit"
          onFocus={editable ? onFocus : undefined}
          onChangeText={props.onChangeText}
          onSubmitEditing={() => void onSend()}
          onKeyPress={sendOnEnter}
          style={[styles.input, !editable && styles.locked]}
        />
        <View style={styles.divider} />
        <IconButton
          label="Anexar imagem"
          icon="paperclip"
          disabled={!canAttach}
          isGray={!canAttach}
          onPress={props.onAttach}
        />
        <IconButton
          label="Enviar"
          icon="send"
          disabled={!editable || (!text.trim() && !fileName)}
          isGray={!editable}
          isBusy={isSending}
          onPress={onSend}
        />
      </View>
    </>
  );
}

/**
 * `disabled` blocks presses and fades the button, while `isGray` only changes the icon's colour.
 * With an editable but empty field, the send button is faded in the primary colour; with a locked
 * field it is faded and gray.
 */
interface IconButtonProps {
  label: string;
  icon: GlyphName<'feather'>;
  disabled?: boolean;
  isGray?: boolean;
  isBusy?: boolean;
  onPress(): unknown;
}

const IconButton = ({ label, icon, disabled, isGray, isBusy, onPress }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-busy={isBusy}
    disabled={disabled}
    onPress={() => void onPress()}
    style={[styles.button, disabled && styles.disabled]}
  >
    {isBusy ? (
      <ActivityIndicator aria-label="Enviando" color={colors.primaryColor} />
    ) : (
      <Icon
        set="feather"
        name={icon}
        size={22}
        color={isGray ? colors.cloudy : colors.primaryColor}
      />
    )}
  </Pressable>
);

/**
 * A 22 wide icon in a 40 wide button leaves 9 blank on each side. The row's negative right margin
 * lets 8 of that extend past the row's normal edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: -8 },
  file: { flex: 1, color: colors.grayTitle },
  input: {
    flex: 1,
    maxHeight: 80,
    paddingVertical: 8,
    outlineWidth: 0,
    outlineStyle: 'solid',
    color: colors.grayTitle,
    // Makes a browser's text area grow with its text, as a phone's does.
    ...({ fieldSizing: 'content' } as object),
  },
  locked: { color: colors.cloudy, opacity: 0.8 },
  divider: { width: 1, height: 24, marginLeft: 4, backgroundColor: colors.grayBorder },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});
