/** How the platform's `Modal` behaves while it opens and closes. */
export interface NativeModal {
  /** It closes with an animation and then calls `onDismiss`. Otherwise it is gone at once. */
  reportsDismiss: boolean;
  /**
   * It ignores a request to present or dismiss while a modal is animating, and an unmounted modal
   * still animates out, without calling `onDismiss`.
   */
  blocksWhileAnimating: boolean;
}
