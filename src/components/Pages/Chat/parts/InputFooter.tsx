/*
 * Connects the shared message composer to the chat session. The text, the chosen file's name and
 * the phase come from the store, while typing and sending go to `chat`, so the draft is kept
 * outside this component. The phase decides the placeholder, the kind of field and, together with
 * `editable`, whether a file can be attached.
 */
import { useEffect, useRef } from 'react';
import { MessageComposer } from '@/components/Shared/MessageComposer';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { chat } from '@/contexts/Chat/chat';
import { pickImageFromGallery } from '@/contexts/Chat/pickImageFromGallery';
import { getChatSession, isEditable, updateChatSession } from '@/stores/chat/chatSession';
import { type ChatSession, useChatSessionStore } from '@/stores/useChatSessionStore';

/**
 * A phase without an entry gives undefined, so the composer gets no placeholder from here.
 */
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

  // The field for the phone number is another input, and the focus is lost with the former one.
  useEffect(() => {
    // Reads the store when the effect runs, which is after the new field is mounted. From
    // 'capturing_name' to 'capturing_phone' `isPhone` flips and the focus is set again; from
    // 'capturing_name' to 'chatting' it does not. The effect also runs on mount, and the screen
    // check keeps it from taking the focus while the customer is elsewhere.
    const session = getChatSession();
    if (session.isChatScreenFocused && isEditable(session)) input.current?.focus();
  }, [isPhone]);

  return (
    <MessageComposer
      ref={input}
      text={text}
      fileName={fileName}
      placeholder={PLACEHOLDERS[phase]}
      isPhone={isPhone}
      editable={editable}
      canAttach={editable && phase === 'chatting'}
      // `formatPhone` limits the digits, so a pasted number can have spaces.
      onChangeText={chat.handleInputChange}
      onFocus={onFocus}
      onAttach={pickImageFromGallery}
      onRemoveFile={() => updateChatSession({ selectedFile: undefined })}
      onSend={chat.handleSend}
    />
  );
}
