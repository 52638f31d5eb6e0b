import { NavigationContext } from '@react-navigation/native';
import {
  type ComponentRef,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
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
 * shown in it; then the focus returns to where it was. It never covers another screen than its own.
 */
export function Overlay({ visible = true, ...props }: Props) {
  // Most are never opened.
  const [wasOpened, setWasOpened] = useState(visible);
  if (visible && !wasOpened) setWasOpened(true);
  return wasOpened ? <Cover {...props} visible={visible} /> : null;
}

function Cover({ label, onBack, animationType = 'fade', style, children, ...props }: Props) {
  const isInFront = useIsInFront();
  const visible = props.visible && isInFront;
  const place = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!visible) return;
    return afterPaint(() => (place.current ? screenReader.stayIn(place.current) : undefined));
  }, [visible]);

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

/** Whether the screen around this is in front. What stands above all screens always is. */
function useIsInFront(): boolean {
  const screen = useContext(NavigationContext);
  const follow = useCallback(
    (change: () => void) => {
      const stops = [screen?.addListener('focus', change), screen?.addListener('blur', change)];
      return () => stops.forEach((stop) => stop?.());
    },
    [screen],
  );
  return useSyncExternalStore(follow, () => screen?.isFocused() ?? true);
}
