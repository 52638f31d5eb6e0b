import { useFocusEffect } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, useCallback, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** A scroll view that returns to the top whenever its screen gains focus. */
export function ScrollViewTop({ children }: { children: ReactNode }) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  useFocusEffect(useCallback(() => view.current?.scrollTo({ y: 0, animated: false }), []));
  return (
    <ScrollView
      ref={view}
      // Otherwise a button of a dialog in here needs a second tap while the keyboard is open.
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
