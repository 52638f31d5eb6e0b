import { type ReactNode, useEffect } from 'react';

/** The key that presses a control, by its role; buttons have theirs from the browser. */
const KEYS: Record<string, string> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

function press(event: KeyboardEvent): void {
  const control = event.target as HTMLElement;
  if (event.repeat || KEYS[control.getAttribute('role') ?? ''] !== event.key) return;
  event.preventDefault();
  event.stopPropagation();
  control.click();
}

/** Gives the page's controls the keys that React Native leaves them without. */
export function KeyboardProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    document.addEventListener('keydown', press, true);
    return () => document.removeEventListener('keydown', press, true);
  }, []);
  return children;
}
