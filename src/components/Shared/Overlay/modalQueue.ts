import { create } from 'zustand';
import { nativeModal } from '@/platform/nativeModal';
import { observed } from '@/platform/observed';
import { clock } from '@/utils/clock';

/*
 * iOS refuses to present a modal from a view controller that already presents one or is still
 * dismissing it, and React Native doesn't retry. So modals with the same parent open one at a time,
 * in the order in which they were requested. A modal rendered inside another one is presented by
 * that one: it opens after its parent has opened and closes before its parent closes.
 */

type Phase = 'closed' | 'waiting' | 'opening' | 'open' | 'closing';

/** How long to wait for `onShow` or `onDismiss`. Longer than any modal animation. */
const MODAL_EVENT_TIMEOUT_MS = 700;

export interface QueueEntry {
  parent?: QueueEntry;
  phase: ReturnType<typeof observed<Phase>>;
  isRequested: boolean;
  cancelTimeout?(): void;
}

/** Every entry that is requested or not yet closed, oldest first. */
const queue = create(() => ({ entries: [] as QueueEntry[] }));

const entries = () => queue.getState().entries;

function enqueue(entry: QueueEntry): void {
  if (!entries().includes(entry)) queue.setState({ entries: [...entries(), entry] });
}

export const createEntry = (parent?: QueueEntry): QueueEntry => ({
  parent,
  phase: observed<Phase>('closed'),
  isRequested: false,
});

export function setRequested(entry: QueueEntry, isRequested: boolean): void {
  entry.isRequested = isRequested;
  if (isRequested) enqueue(entry);
  advance();
}

export function reportShown(entry: QueueEntry): void {
  if (entry.phase.current() !== 'opening') return;
  setPhase(entry, 'open');
  advance();
}

export function reportDismissed(entry: QueueEntry): void {
  if (entry.phase.current() !== 'closing') return;
  setPhase(entry, 'closed');
  advance();
}

export function reportUnmounted(entry: QueueEntry): void {
  entry.isRequested = false;
  setPhase(entry, isOnScreen(entry) && nativeModal.blocksWhileAnimating ? 'closing' : 'closed');
  advance();
}

const isOnScreen = ({ phase }: QueueEntry) => !['closed', 'waiting'].includes(phase.current());

const shouldShow = (entry: QueueEntry): boolean =>
  entry.isRequested && (!entry.parent || shouldShow(entry.parent));

const childrenOf = (parent?: QueueEntry) => entries().filter((each) => each.parent === parent);

/** The topmost modal, from the moment it opens until it starts to close. */
export const frontModal = (): QueueEntry | undefined =>
  entries().findLast((entry) => isOnScreen(entry) && shouldShow(entry));

function hasTurn(entry: QueueEntry): boolean {
  if (entry.parent && entry.parent.phase.current() !== 'open') return false;
  const siblings = childrenOf(entry.parent);
  return !siblings.some(isOnScreen) && siblings.find(shouldShow) === entry;
}

function nextPhase(entry: QueueEntry): Phase | undefined {
  switch (entry.phase.current()) {
    case 'closed':
      return shouldShow(entry) ? 'waiting' : undefined;
    case 'waiting':
      if (!shouldShow(entry)) return 'closed';
      if (!hasTurn(entry)) return undefined;
      return nativeModal.blocksWhileAnimating ? 'opening' : 'open';
    case 'open':
      if (shouldShow(entry) || childrenOf(entry).some(isOnScreen)) return undefined;
      return nativeModal.reportsDismiss ? 'closing' : 'closed';
    default:
      return undefined;
  }
}

/** Called again once the phase has rendered, so that a slow render does not use up the time. */
export function startEventTimeout(entry: QueueEntry, phase = entry.phase.current()): void {
  entry.cancelTimeout?.();
  if (phase === 'opening' || phase === 'closing') {
    const report = phase === 'opening' ? reportShown : reportDismissed;
    entry.cancelTimeout = clock.after(MODAL_EVENT_TIMEOUT_MS, () => report(entry));
  }
}

function setPhase(entry: QueueEntry, phase: Phase): void {
  startEventTimeout(entry, phase);
  if (phase === 'closed') {
    // An entry that was requested again while it closed goes to the end of the queue.
    queue.setState({ entries: entries().filter((each) => each !== entry) });
    if (entry.isRequested) enqueue(entry);
  }
  entry.phase.set(phase);
}

function advance(): void {
  for (const entry of entries()) {
    const phase = nextPhase(entry);
    if (phase) {
      setPhase(entry, phase);
      return advance();
    }
  }
}
