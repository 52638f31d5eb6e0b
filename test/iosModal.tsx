import { createContext, useContext, useLayoutEffect, useState } from 'react';
import { type ModalProps, View } from 'react-native';
import { clock } from '@/utils/clock';

const ANIMATION_MS = 300;

/** A view controller presents one modal at a time, and none while it is itself animating. */
const createController = () => ({ isPresenting: false, isAnimating: false });
type Controller = ReturnType<typeof createController>;

const root = createController();
const Presenter = createContext(root);

/** `ignored` lists the requests that iOS would have dropped. */
export const iosModals = {
  sendsEvents: true,
  ignored: [] as string[],
  reset() {
    Object.assign(iosModals, { sendsEvents: true, ignored: [] });
    Object.assign(root, createController());
  },
};

function animate(
  event: 'onShow' | 'onDismiss',
  from: Controller,
  own: Controller,
  props: ModalProps,
) {
  const { isPresenting, isAnimating } = event === 'onShow' ? from : own;
  if (isPresenting || isAnimating) iosModals.ignored.push(`${event} ${props.accessibilityLabel}`);
  from.isPresenting = true;
  own.isAnimating = true;
  clock.after(ANIMATION_MS, () => {
    own.isAnimating = false;
    from.isPresenting = event === 'onShow';
    if (iosModals.sendsEvents) props[event]?.(undefined as never);
  });
}

/** A stand-in for `Modal` with the rules of iOS. Use it with the iOS values of `nativeModal`. */
export default function IosModal(props: ModalProps) {
  const { visible, accessibilityLabel, children } = props;
  const presenter = useContext(Presenter);
  const [controller] = useState(createController);
  const [handlers] = useState(() => ({ ...props }));

  // Layout effects, because iOS starts the animation as soon as React has committed the change.
  // An unmounted modal animates out too, but nothing receives its event.
  useLayoutEffect(() => () => void Object.assign(handlers, { onDismiss: undefined }), [handlers]);

  useLayoutEffect(() => {
    if (!visible) return;

    animate('onShow', presenter, controller, handlers);
    return () => animate('onDismiss', presenter, controller, handlers);
  }, [visible, presenter, controller, handlers]);

  return visible ? (
    <Presenter value={controller}>
      <View accessibilityLabel={accessibilityLabel}>{children}</View>
    </Presenter>
  ) : null;
}
