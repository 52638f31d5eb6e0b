import { View } from 'react-native';
import { EmptyPage } from '@/components/Shared/EmptyPage';
import { NorvButton } from '@/components/Shared/NorvButton';

/** The empty page of a listing, with a retry button when the request failed. */
export const NothingFound = ({ onRetry }: { onRetry?(): void }) => (
  <View>
    <EmptyPage
      icon="text-search"
      text="Não foi encontrado nenhum resultado para essa busca."
      marginTop="24"
      marginBottom="24"
    />
    {onRetry && (
      <NorvButton margin="0 24px 24px" onPress={onRetry}>
        Tentar novamente
      </NorvButton>
    )}
  </View>
);
