import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import {
  TextInput,
  type TextInputHandle,
  type TextInputProps,
} from '@/components/Shared/TextInput';
import { chat } from '@/contexts/Chat/chat';
import { pickImageFromGallery } from '@/contexts/Chat/pickImageFromGallery';
import { getChatSession, isEditable, updateChatSession } from '@/stores/chat/chatSession';
import { type ChatSession, useChatSessionStore } from '@/stores/useChatSessionStore';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

const PLACEHOLDERS: Partial<Record<ChatSession['interactionPhase'], string>> = {
  capturing_name: 'Informe seu nome',
  capturing_phone: 'Informe seu telefone',
};

export function InputFooter({ onFocus }: { onFocus?(): void }) {
  const input = useRef<TextInputHandle>(null);
  const text = useChatSessionStore((session) => session.inputText);
  const phase = useChatSessionStore((session) => session.interactionPhase);
  const fileName = useChatSessionStore((session) => session.selectedFile?.name);
  const editable = useChatSessionStore(isEditable);
  const isPhone = phase === 'capturing_phone';
  const canAttach = editable && phase === 'chatting';

  // Switching `multiline` replaces the input, which loses the focus.
  useEffect(() => {
    const session = getChatSession();
    if (session.isChatScreenFocused && isEditable(session)) input.current?.focus();
  }, [isPhone]);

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
          <IconButton
            label="Remover arquivo"
            icon="x"
            onPress={() => updateChatSession({ selectedFile: undefined })}
          />
        </View>
      )}
      <View style={styles.row}>
        <TextInput
          ref={input}
          accessibilityLabel={PLACEHOLDERS[phase] ?? 'Envie uma mensagem'}
          placeholder={PLACEHOLDERS[phase] ?? 'Envie uma mensagem'}
          placeholderTextColor={editable ? colors.grayTitle : colors.cloudy}
          value={text}
          editable={editable}
          multiline={!isPhone}
          // No `maxLength`: `formatPhone` limits the digits, and a pasted number can have spaces.
          keyboardType={isPhone ? 'phone-pad' : 'default'}
          autoCorrect={false}
          autoComplete="off"
          spellCheck={false}
          returnKeyType="send"
          submitBehavior="submit"
          onFocus={editable ? onFocus : undefined}
          onChangeText={chat.handleInputChange}
          onSubmitEditing={chat.handleSend}
          onKeyPress={sendOnEnter}
          style={[styles.input, !editable && styles.locked]}
        />
        <View style={styles.divider} />
        <IconButton
          label="Anexar imagem"
          icon="paperclip"
          disabled={!canAttach}
          isGray={!canAttach}
          onPress={pickImageFromGallery}
        />
        <IconButton
          label="Enviar"
          icon="send"
          disabled={!editable || (!text.trim() && !fileName)}
          isGray={!editable}
          onPress={chat.handleSend}
        />
      </View>
    </>
  );
}

/** A browser ignores `submitBehavior` and would insert a line break. */
const sendOnEnter: TextInputProps['onKeyPress'] = (event) => {
  const { key, shiftKey, isComposing } = event.nativeEvent as Partial<KeyboardEvent>;
  if (key !== 'Enter' || shiftKey || isComposing) return;
  event.preventDefault();
  void chat.handleSend();
};

interface IconButtonProps {
  label: string;
  icon: GlyphName<'feather'>;
  disabled?: boolean;
  isGray?: boolean;
  onPress(): void;
}

const IconButton = ({ label, icon, disabled, isGray, onPress }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
  >
    <Icon
      set="feather"
      name={icon}
      size={22}
      color={isGray ? colors.cloudy : colors.primaryColor}
    />
  </Pressable>
);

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
