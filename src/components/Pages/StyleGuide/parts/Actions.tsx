/*
 * Turns pairs of label and callback into compact buttons; labels are the React keys, so they must
 * differ within a list.
 */
import { NorvButton } from '@/components/Shared';

export type Action = [label: string, act: () => void];

/** One button per demo action. */
export const Actions = ({ actions }: { actions: Action[] }) =>
  actions.map(([label, act]) => (
    <NorvButton key={label} variant="compact" onPress={act}>
      {label}
    </NorvButton>
  ));
