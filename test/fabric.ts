import type { ReactElement } from 'react';

/*
 * Renders with React Native's real renderer instead of the test renderer, so that touches go
 * through the real responder system. This module stands in for the native side. A test that uses it
 * must unmock the components that it renders.
 */

interface Node {
  handle: unknown;
  props: { nativeID?: string };
  children: Node[];
}

type Dispatch = (handle: unknown, type: string, event: object) => void;

const parents = new Map<unknown, unknown>();
const nodes = new Map<string | undefined, Node>();
let dispatch: Dispatch;

function commit(node: Node, parent?: Node): void {
  parents.set(node.handle, parent?.handle);
  nodes.set(node.props.nativeID, node);
  node.children.forEach((child) => commit(child, node));
}

const clone = (node: Node, props = {}, children = node.children): Node => ({
  handle: node.handle,
  props: { ...node.props, ...props },
  children: [...children],
});

Object.assign(globalThis, {
  RN$Bridgeless: true,
  nativeFabricUIManager: {
    createNode: (_tag: number, _name: string, _root: number, props: object, handle: unknown) => ({
      handle,
      props,
      children: [],
    }),
    cloneNode: (node: Node) => clone(node),
    cloneNodeWithNewProps: (node: Node, props: object) => clone(node, props),
    cloneNodeWithNewChildren: (node: Node, children = []) => clone(node, {}, children),
    cloneNodeWithNewChildrenAndProps: (node: Node, a: object, b: object) =>
      Array.isArray(a) ? clone(node, b, a) : clone(node, a, []),
    createChildSet: () => [],
    appendChild: (parent: Node, child: Node) => (parent.children.push(child), parent),
    appendChildToSet: (set: Node[], child: Node) => void set.push(child),
    completeRoot(_root: number, set: Node[]) {
      nodes.clear();
      set.forEach((node) => commit(node));
    },
    registerEventHandler: (handler: Dispatch) => void (dispatch = handler),
    setIsJSResponder() {},
  },
});

const mockNativeDom = {
  getParentNode: (node: Node) => parents.get(node.handle) ?? null,
  compareDocumentPosition: () => 0,
  linkRootNode: () => null,
  measure() {},
};
jest.mock('../node_modules/react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: mockNativeDom,
}));

const rendered = () => new Promise((resolve) => setTimeout(resolve, 20));

export async function renderNatively(element: ReactElement): Promise<void> {
  const { renderElement } = jest.requireActual(
    'react-native/Libraries/ReactNative/RendererImplementation',
  );
  renderElement({ element, rootTag: 1 });
  await rendered();
}

/** Taps the view with this `nativeID`. `ms` is the native time of the touch. */
export async function tap(id: string, at: { x: number; y: number; ms: number }): Promise<void> {
  const { handle } = nodes.get(id)!;
  const touch = { identifier: 0, pageX: at.x, pageY: at.y, timestamp: at.ms };
  const send = (type: string, touches: object[]) =>
    dispatch(handle, type, { ...touch, touches, changedTouches: [touch] });
  send('topTouchStart', [touch]);
  send('topTouchEnd', []);
  await rendered();
}
