import type { Sandbox } from '../sandbox/createSandbox.ts';

declare global {
  /** The back ends of this test file (test/environment.js). */
  var sandbox: Sandbox;
  var nodeFetch: typeof fetch;
  /** React's own: whether it warns of changes outside `act`. */
  var IS_REACT_ACT_ENVIRONMENT: boolean;
}
