import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '@/components/Shared/Picture';

interface Props {
  uri?: string;
  width: number;
  height: number;
  /** The link's accessible name. Omit it when `children` hold the text. */
  label?: string;
  /** Without it the picture is not a link. */
  onPress?(): void;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  /** Rendered over the picture, which grows with them. */
  children?: ReactNode;
}

/** A picture that covers its box and may be a link. */
export function LinkedPicture({ uri, width, height, label, onPress, children, ...look }: Props) {
  const { style, pressedOpacity = 0.95 } = look;
  const box = [styles.box, { width, minHeight: height }, style];
  const content = (
    <>
      {uri ? (
        <Picture uri={uri} width={width} height={height} fit="cover" style={styles.picture} />
      ) : null}
      {children}
    </>
  );
  if (!onPress) return <View style={box}>{content}</View>;
  return (
    <Pressable
      role="link"
      aria-label={label}
      style={({ pressed }) => [box, pressed && { opacity: pressedOpacity }]}
      onPress={onPress}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0, height: '100%' },
});
