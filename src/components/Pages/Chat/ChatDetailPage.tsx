/*
 * Lays out the chat's header, messages and input, and tells `chat` when the screen gains or loses
 * focus. On mount and whenever the app becomes active, it also asks `chat` to restore the
 * connection.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatFooter } from './parts/ChatFooter';
import { ChatHeader } from './parts/ChatHeader';
import { MessageList } from './parts/MessageList';
import { AboveKeyboard } from '@/components/Shared/AboveKeyboard';
import type { ScrollToEndHandle } from '@/components/Shared/ScrollToEnd';
import { chat } from '@/contexts/Chat/chat';
import { appState } from '@/platform/appState';
import { colors } from '@/theme/colors';
import { clock } from '@/utils/clock';

const SCROLL_AFTER_FOCUS_MS = 300;

/** The live chat. It only renders `useChatSessionStore`; the conversation is in contexts/Chat. */
export function ChatDetailPage() {
  const list = useRef<ScrollToEndHandle>(null);
  // The ref is read when the time is up, so nothing happens if the list is gone by then.
  const scrollSoon = () => void clock.after(SCROLL_AFTER_FOCUS_MS, () => list.current?.toEnd());
  useFocusEffect(reportFocus);
  useEffect(() => {
    void chat.restoreConnectionIfNeeded();
    return appState.onChange((state) => state === 'active' && chat.restoreConnectionIfNeeded());
  }, []);

  return (
    <View style={styles.page}>
      <ChatHeader />
      <AboveKeyboard>
        <MessageList ref={list} />
        <ChatFooter onInputFocus={scrollSoon} />
      </AboveKeyboard>
    </View>
  );
}

/**
 * Declared outside the component to keep its identity; a new function on each render would make
 * `useFocusEffect` run again. The returned `handleBlur` is its cleanup.
 */
function reportFocus() {
  chat.handleFocus();
  return chat.handleBlur;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.backgroundHome } });
