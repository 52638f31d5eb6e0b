import { clock } from '@/utils/clock';

/*
 * A browser's Back can't be cancelled: it moves to the previous history entry. So each open modal
 * has an entry of its own above that of its screen, with the same address, and Back closes the
 * topmost modal.
 *
 * The entry of a modal that was closed in another way stays, because removing it would take time
 * and leave something for Forward. The next modal uses it, the next screen replaces it, and Back
 * skips it. React Navigation counts only its own entries, so the functions with which it changes
 * the history are wrapped.
 */

interface Entry {
  /** The same in the entries of a screen and of its modals. */
  screen: number;
  /** The number of screens below it. */
  level: number;
  /** The number of modal entries from the screen's entry up to this one. */
  depth: number;
}

const { history } = window;
const push = history.pushState.bind(history);
const replace = history.replaceState.bind(history);
const go = history.go.bind(history);

const listeners: (() => void)[] = [];
const newScreen = (level: number): Entry => ({ screen: Math.random(), level, depth: 0 });
const entryOf = (state: { entry?: Entry } | null) => state?.entry ?? newScreen(0);

let current = entryOf(history.state);
/** The level of the screen to which the app is going back. */
let goal: number | undefined;
let latest = { state: history.state as object | null, url: location.href };

function write(method: typeof push, entry: Entry, state = latest.state, url = latest.url): void {
  current = entry;
  method({ ...state, entry }, '', url);
  latest = { state, url: location.href };
}

// After a reload, the browser still has the entries of before.
write(replace, current);

function addMissingEntries(): void {
  while (current.depth < listeners.length) {
    write(push, { ...current, depth: current.depth + 1 });
  }
}

history.pushState = (state, _title, url) => {
  goal = undefined;
  write(current.depth ? replace : push, newScreen(current.level + 1), state, url?.toString());
  addMissingEntries();
};
history.replaceState = (state, _title, url) => write(replace, current, state, url?.toString());
history.go = (delta = 0) => {
  goal = delta < 0 ? current.level + delta : undefined;
  go(delta < 0 ? delta - current.depth : delta);
};

function handleMove(event: PopStateEvent): void {
  const left = current;
  current = entryOf(event.state);
  if (goal !== undefined && current.level > goal) {
    // Modals that were open over one another have left entries between the screens.
    event.stopImmediatePropagation();
    return go(goal - current.level - current.depth);
  }
  goal = undefined;
  if (current.screen !== left.screen) {
    latest = { state: event.state, url: location.href };
    return;
  }
  // React Navigation would take this for a change of the screen.
  event.stopImmediatePropagation();
  // The screen may have changed its address below the modal.
  write(replace, current);
  if (current.depth > left.depth) return;

  const close = listeners.at(-1);
  if (!close) return go(-1 - current.depth);
  close();
  // A modal that can't be closed stays open.
  clock.after(0, addMissingEntries);
}

window.addEventListener('popstate', handleMove, { capture: true });

/** Calls `listener` when the browser's Back is pressed while no later listener is registered. */
export function onBackInModal(listener: () => void): () => void {
  listeners.push(listener);
  addMissingEntries();
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}
