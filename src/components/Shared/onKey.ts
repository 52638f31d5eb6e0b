/** Makes a key do something in a browser, where React Native leaves the element without it. */
export const onKey = (key: string, act: (event: never) => void) =>
  ({
    onKeyDown(event: { key: string; preventDefault(): void }) {
      if (event.key !== key) return;
      event.preventDefault();
      act(event as never);
    },
  }) as object;
