/*
 * Tracks which messages are ticked and deletes them together, refreshing the list before selection
 * mode ends.
 */
import { useState } from 'react';
import { refreshMessages, removeManyMessages } from '@/contexts/Messages/MessagesProvider';
import type { InboxMessage } from '@/services/notifications/messages';
import { useSubmit } from '@/stores/useSubmit';

type Id = InboxMessage['id'];

/** The messages ticked for deletion. */
export function useMessageSelection(messages: InboxMessage[]) {
  // Undefined outside selection mode.
  const [ticked, setTicked] = useState<Id[]>();
  const all = messages.map(({ id }) => id);
  // Derived from the current list, so ticks of messages that have gone drop out. With messages 1
  // and 3 and ticks 1 and 2, only 1 is selected.
  const selected = all.filter((id) => ticked?.includes(id));

  const { submit: removeSelected, isSubmitting: isDeleting } = useSubmit(async () => {
    try {
      await removeManyMessages(selected);
    } catch {
      // The selection stays, so that the customer can try again.
      return;
    }
    await refreshMessages();
    setTicked(undefined);
  });

  return {
    selected,
    isSelecting: ticked !== undefined,
    isDeleting,
    removeSelected,
    toggle: (id: Id) =>
      setTicked(selected.includes(id) ? selected.filter((each) => each !== id) : [...selected, id]),
    // Any tick at all makes this clear the selection, but selection mode stays on.
    toggleAll: () => setTicked(selected.length ? [] : all),
    close: () => setTicked(undefined),
  };
}
