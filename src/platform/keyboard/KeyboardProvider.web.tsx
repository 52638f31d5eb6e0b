import { type ReactNode, useEffect } from 'react';

/** The key that activates a control, by role. The browser handles buttons itself. */
const KEYS: Record<string, string> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

function press(event: KeyboardEvent): void {
  const control = event.target as HTMLElement;
  if (event.repeat || KEYS[control.getAttribute('role') ?? ''] !== event.key) return;
  event.preventDefault();
  event.stopPropagation();
  control.click();
}

/** Adds the keyboard activation that react-native-web leaves out. */
export function KeyboardProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    document.addEventListener('keydown', press, true);
    return () => document.removeEventListener('keydown', press, true);
  }, []);
  return children;
}
