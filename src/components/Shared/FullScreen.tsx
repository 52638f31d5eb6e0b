import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from './Icon';
import { Overlay } from './Overlay';
import { colors } from '@/theme/colors';

interface Props {
  label: string;
  /** Called by the close button, the back key and Escape. */
  onClose(): void;
  /** Replaces `ImageViewerCloseHeader`. It is drawn over the top of the content. */
  header?: ReactNode;
  children: ReactNode;
}

/** A dark full-screen modal for images and videos. */
export const FullScreen = ({ label, onClose, header, children }: Props) => (
  <Overlay label={label} onBack={onClose} style={styles.backdrop}>
    {/* First in order, so that it receives the initial focus: a video frame would swallow Escape. */}
    <View style={styles.header}>{header ?? <ImageViewerCloseHeader onClose={onClose} />}</View>
    {children}
  </Overlay>
);

function ImageViewerCloseHeader({ onClose }: { onClose(): void }) {
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Fechar"
      hitSlop={16}
      onPress={onClose}
      style={[styles.close, { marginTop: top }]}
    >
      <Icon set="community" name="close" size={25} color={colors.white} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkColor,
  },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  close: { alignSelf: 'flex-end', padding: 16 },
});
