import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Modal, type ModalProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { SnackbarHost } from './SnackbarHost';
import { screenReader } from '@/platform/screenReader';
import { afterPaint } from '@/utils/afterPaint';

interface Props {
  visible?: boolean;
  /** What a screen reader calls it. */
  label: string;
  /** The phone's back key, and Escape in a browser. Without it neither does anything. */
  onBack?(): void;
  animationType?: ModalProps['animationType'];
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Covers the whole screen. Until it closes, keyboard and screen reader stay in it, and messages are
 * shown in it; then the focus returns to where it was.
 */
export function Overlay(props: Props) {
  const { visible = true, label, onBack, animationType = 'fade', style, children } = props;
  const place = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!visible) return;
    return afterPaint(() => (place.current ? screenReader.stayIn(place.current) : undefined));
  }, [visible]);

  // Most are never opened.
  const [wasOpened, setWasOpened] = useState(visible);
  if (visible && !wasOpened) setWasOpened(true);
  if (!wasOpened) return null;

  return (
    <Modal
      transparent
      statusBarTranslucent
      visible={visible}
      animationType={animationType}
      accessibilityLabel={label}
      onRequestClose={onBack}
    >
      <View ref={place} style={style}>
        {children}
      </View>
      <SnackbarHost />
    </Modal>
  );
}
