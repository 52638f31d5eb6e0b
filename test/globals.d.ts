import type { Sandbox } from '../sandbox/createSandbox.ts';

declare global {
  /** The sandbox of this test file (test/environment.js). */
  var sandbox: Sandbox;
  var nodeFetch: typeof fetch;
  /** React's flag for warning about updates outside `act`. */
  var IS_REACT_ACT_ENVIRONMENT: boolean;
}
