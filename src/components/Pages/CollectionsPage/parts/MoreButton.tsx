/*
 * Shows a button that stays disabled, with a loading label, from the press until the promise of
 * `onPress` resolves.
 */
import { useState } from 'react';
import { NorvButton } from '@/components/Shared/NorvButton';

export function MoreButton({ onPress }: { onPress(): Promise<void> }) {
  const [isLoading, setIsLoading] = useState(false);

  async function showMoreResults() {
    setIsLoading(true);
    await onPress();
    setIsLoading(false);
  }

  return (
    <NorvButton disabled={isLoading} variant="listEnd" onPress={showMoreResults}>
      {isLoading ? 'Carregando...' : 'Carregar mais produtos'}
    </NorvButton>
  );
}
