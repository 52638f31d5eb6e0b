import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface ScrollToEndHandle {
  toEnd(): void;
}

/** A conversation's scroll view: it moves to its end whenever its content or its own size changes. */
export function ScrollToEnd({
  ref,
  ...props
}: Omit<ScrollViewProps, 'ref'> & { ref?: Ref<ScrollToEndHandle> }) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const toEnd = () => list.current?.scrollToEnd({ animated: false });
  useImperativeHandle(ref, () => ({ toEnd: () => list.current?.scrollToEnd() }));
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
