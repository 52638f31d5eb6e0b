import {
  type ComponentRef,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Modal, type ModalProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { SnackbarHost } from '../SnackbarHost';
import {
  createEntry,
  type QueueEntry,
  reportDismissed,
  reportShown,
  reportUnmounted,
  setRequested,
  startEventTimeout,
} from './modalQueue';
import { backKey } from '@/platform/backKey';
import { screenReader } from '@/platform/screenReader';
import { afterPaint } from '@/utils/afterPaint';

export interface QueuedModalProps {
  visible: boolean;
  /** The accessible name. */
  label: string;
  /** Called by the phone's back key, and by Back and Escape in a browser. */
  onBack?(): void;
  animationType?: ModalProps['animationType'];
  /** The content rises from the bottom, so the snackbar shows at the top. */
  isSheet?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

const ParentModal = createContext<QueueEntry | undefined>(undefined);

/** The app's only `Modal`. It opens when it is `visible` and the queue gives it its turn. */
export function QueuedModal(props: QueuedModalProps) {
  const { visible, label, onBack, animationType = 'fade', isSheet, style, children } = props;
  const parent = useContext(ParentModal);
  const [entry] = useState(() => createEntry(parent));
  const phase = useSyncExternalStore(entry.phase.subscribe, entry.phase.current);
  const isPresented = phase === 'opening' || phase === 'open';

  // Layout effects are also cleaned up when Suspense hides the screen, which frees the queue.
  useLayoutEffect(() => setRequested(entry, visible), [entry, visible]);
  useLayoutEffect(() => () => reportUnmounted(entry), [entry]);
  useEffect(() => startEventTimeout(entry), [entry, phase]);

  const handleBrowserBack = useEffectEvent(() => onBack?.());
  useLayoutEffect(() => {
    if (isPresented) return backKey.onPressInModal(() => handleBrowserBack());
  }, [isPresented]);

  const content = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!isPresented) return;
    return afterPaint(() => (content.current ? screenReader.stayIn(content.current) : undefined));
  }, [isPresented]);

  if (!isPresented && phase !== 'closing') return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      visible={isPresented}
      animationType={animationType}
      accessibilityLabel={label}
      // A browser still reports Escape while the modal animates out.
      onRequestClose={isPresented ? onBack : undefined}
      onShow={() => reportShown(entry)}
      onDismiss={() => reportDismissed(entry)}
    >
      <ParentModal value={entry}>
        <View ref={content} style={style}>
          {children}
        </View>
      </ParentModal>
      <SnackbarHost isAtTop={isSheet} />
    </Modal>
  );
}
