import { NorvButton } from '@/components/Shared';

export type Action = [label: string, act: () => void];

/** A button for each thing that shows only when it is set off. */
export const Actions = ({ actions }: { actions: Action[] }) =>
  actions.map(([label, act]) => (
    <NorvButton key={label} variant="compact" onPress={act}>
      {label}
    </NorvButton>
  ));
