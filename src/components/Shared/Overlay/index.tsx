import { useState } from 'react';
import { DialogHost } from '../DialogHost';
import { useIsInFront } from '../useIsInFront';
import { QueuedModal, type QueuedModalProps } from './QueuedModal';

export interface OverlayProps extends Omit<QueuedModalProps, 'visible'> {
  visible?: boolean;
  /**
   * A notice or question that only waits for the customer's answer. An alert from `showDialog`
   * waits until it has closed. Over any other overlay the alert opens at once, because the
   * overlay's own work may be waiting for the alert's answer.
   */
  isPrompt?: boolean;
}

/**
 * A full-screen modal. Overlays open one at a time, and only while their screen is focused. To open
 * one over another, render it inside the other. It traps the focus and shows the snackbar.
 */
export function Overlay({ visible = true, ...props }: OverlayProps) {
  // Most overlays are never opened, so they subscribe to nothing until then.
  const [wasOpened, setWasOpened] = useState(visible);
  if (visible && !wasOpened) setWasOpened(true);
  return wasOpened ? <OpenedOverlay {...props} visible={visible} /> : null;
}

function OpenedOverlay({ isPrompt, children, ...props }: OverlayProps & { visible: boolean }) {
  const visible = useIsInFront() && props.visible;
  return (
    <QueuedModal {...props} visible={visible}>
      {children}
      {!isPrompt && <DialogHost isActive={visible} />}
    </QueuedModal>
  );
}
