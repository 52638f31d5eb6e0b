/** A view as the app's renderer creates it. */
export interface NativeView {
  /** Names the view in events. A clone keeps it. */
  handle: unknown;
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: NativeView[];
}

type Dispatch = (handle: unknown, type: string, event: object) => void;

const withDescendants = (view: NativeView): NativeView[] => [
  view,
  ...view.children.flatMap(withDescendants),
];

/** Stands in for the native half of React Native's renderer, and keeps the views as plain objects. */
export function createRenderer() {
  const parents = new Map<unknown, unknown>();
  let views: NativeView[] = [];
  let dispatch: Dispatch;

  const clone = (view: NativeView, props = {}, children = view.children): NativeView => ({
    ...view,
    props: { ...view.props, ...props },
    children: [...children],
  });
  function commit(view: NativeView, parent?: NativeView): void {
    parents.set(view.handle, parent?.handle);
    view.children.forEach((child) => commit(child, view));
  }

  return {
    /** Every view, in the order in which they are drawn. */
    views: () => views.flatMap(withDescendants),
    parentOf: ({ handle }: NativeView) => parents.get(handle) ?? null,
    send: (view: NativeView, type: string, event: object) => dispatch(view.handle, type, event),
    /** Taps a view. `ms` is the native time of the touch. */
    tap(view: NativeView, at: { x: number; y: number; ms: number }) {
      const touch = { identifier: 0, pageX: at.x, pageY: at.y, timestamp: at.ms, target: view.tag };
      const send = (type: string, touches: object[]) =>
        dispatch(view.handle, type, { ...touch, touches, changedTouches: [touch] });
      send('topTouchStart', [touch]);
      send('topTouchEnd', []);
    },
    /** The functions that React Native's renderer calls. */
    native: {
      createNode(tag: number, name: string, _root: number, props: object | null, handle: unknown) {
        return { handle, tag, name, props: props ?? {}, children: [] };
      },
      cloneNode: (view: NativeView) => clone(view),
      cloneNodeWithNewProps: (view: NativeView, props: object) => clone(view, props),
      // The renderer appends the new children afterwards.
      cloneNodeWithNewChildren: (view: NativeView) => clone(view, {}, []),
      cloneNodeWithNewChildrenAndProps: (view: NativeView, props: object) => clone(view, props, []),
      createChildSet: () => [],
      appendChild: (parent: NativeView, child: NativeView) => (parent.children.push(child), parent),
      appendChildToSet: (set: NativeView[], child: NativeView) => void set.push(child),
      completeRoot(_root: number, set: NativeView[]) {
        views = set;
        views.forEach((view) => commit(view));
      },
      registerEventHandler: (handler: Dispatch) => void (dispatch = handler),
      setIsJSResponder() {},
    },
  };
}
