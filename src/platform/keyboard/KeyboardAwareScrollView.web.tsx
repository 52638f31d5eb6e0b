import type { ComponentRef, Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** The browser itself brings a field into view. */
export function KeyboardAwareScrollView({
  bottomOffset: _bottomOffset,
  ...props
}: ScrollViewProps & { bottomOffset?: number; ref?: Ref<ComponentRef<typeof ScrollView>> }) {
  return <ScrollView {...props} />;
}
