import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { useAnswer } from '../useTicketMessages';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { TextInput } from '@/components/Shared/TextInput';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

const MIN_HEIGHT = 44;
const MAX_HEIGHT = 80;

interface Props {
  answer: ReturnType<typeof useAnswer>;
  isClosed: boolean;
}

export function AnswerFooter({ answer, isClosed }: Props) {
  const { text, photo, canSend, isSending, handleSend } = answer;
  const [textHeight, setTextHeight] = useState(0);
  if (!text && textHeight > MIN_HEIGHT) setTextHeight(0);

  return (
    <View style={styles.footer}>
      {photo && (
        <View style={styles.strip}>
          <Text numberOfLines={1} ellipsizeMode="middle" style={styles.photoName}>
            {`Arquivo selecionado: ${photo.name}`}
          </Text>
          <IconButton icon="x" label="Remover arquivo" onPress={answer.removePhoto} />
        </View>
      )}
      <View style={styles.inputRow}>
        <TextInput
          multiline
          aria-label="Mensagem"
          placeholder="Envie uma mensagem"
          placeholderTextColor={isClosed ? colors.cloudy : colors.gray}
          autoCapitalize="sentences"
          autoCorrect={false}
          spellCheck={false}
          autoComplete="off"
          importantForAutofill="no"
          returnKeyType="send"
          submitBehavior="submit"
          editable={!isClosed}
          value={text}
          onChangeText={answer.setText}
          onSubmitEditing={() => void handleSend()}
          // A browser's multi-line field has no submit event; only a browser reports `shiftKey`.
          onKeyPress={(event) => {
            const { key, shiftKey } = event.nativeEvent as { key: string; shiftKey?: boolean };
            if (key !== 'Enter' || shiftKey !== false) return;
            event.preventDefault();
            void handleSend();
          }}
          onContentSizeChange={({ nativeEvent }) => setTextHeight(nativeEvent.contentSize.height)}
          style={[styles.input, { height: textHeight }, isClosed && styles.disabledText]}
        />
        <View style={styles.divider} />
        <IconButton
          icon="paperclip"
          label="Anexar foto"
          disabled={isClosed}
          onPress={answer.handleAttach}
        />
        <IconButton
          icon="send"
          label="Enviar mensagem"
          disabled={isClosed || !canSend}
          isBusy={isSending}
          onPress={handleSend}
        />
      </View>
    </View>
  );
}

interface IconButtonProps {
  icon: GlyphName<'feather'>;
  label: string;
  disabled?: boolean;
  isBusy?: boolean;
  onPress(): unknown;
}

const IconButton = ({ icon, label, disabled, isBusy, onPress }: IconButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-busy={isBusy}
    disabled={disabled}
    onPress={() => void onPress()}
    style={[styles.button, disabled && styles.dimmed]}
  >
    {isBusy ? (
      <ActivityIndicator aria-label="Enviando" color={colors.primaryColorDark} />
    ) : (
      <Icon set="feather" name={icon} size={22} color={colors.primaryColorDark} />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  footer: { gap: 8, padding: 12, borderTopWidth: 1, borderTopColor: colors.grayLightBorder },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: colors.lightGray,
  },
  photoName: { flex: 1, color: colors.grayTitle, fontSize: fontSizes.fixed.text },
  inputRow: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 8,
  },
  input: {
    flex: 1,
    minHeight: MIN_HEIGHT,
    maxHeight: MAX_HEIGHT,
    paddingHorizontal: 12,
    paddingVertical: 12,
    lineHeight: 20,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  disabledText: { color: colors.cloudy },
  divider: { width: 1, height: 24, backgroundColor: colors.alto },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.35 },
});
