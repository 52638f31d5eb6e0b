import type { ReactElement } from 'react';
import { createRenderer } from '../scripts/native/phone/renderer';

/*
 * Renders with React Native's real renderer instead of the test renderer, so that touches go
 * through the real responder system. A test that uses it must unmock the components that it renders.
 */

const renderer = createRenderer();
Object.assign(globalThis, { RN$Bridgeless: true, nativeFabricUIManager: renderer.native });

const mockNativeDom = {
  getParentNode: renderer.parentOf,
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
  renderer.tap(
    renderer.views().find(({ props }) => props.nativeID === id)!,
    at,
  );
  await rendered();
}
