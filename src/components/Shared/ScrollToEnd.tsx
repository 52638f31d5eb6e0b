import { type ComponentRef, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** A conversation's scroll view: it moves to its end whenever its content or its own size changes. */
export function ScrollToEnd(props: ScrollViewProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const toEnd = () => list.current?.scrollToEnd({ animated: false });
  return (
    <ScrollView
      ref={list}
      role="log"
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onContentSizeChange={toEnd}
      onLayout={toEnd}
      {...props}
    />
  );
}
