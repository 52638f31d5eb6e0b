import { View } from 'react-native';
import { EmptyPage } from '@/components/Shared/EmptyPage';
import { ReloadButton } from '@/components/Shared/RetryButton';

/** The empty page of a listing, with a retry button when the request failed. */
export const NothingFound = ({ onRetry }: { onRetry?(): void }) => (
  <View>
    <EmptyPage
      icon="text-search"
      text="Não foi encontrado nenhum resultado para essa busca."
      marginTop="24"
      marginBottom="24"
    />
    {onRetry && <ReloadButton onPress={onRetry} />}
  </View>
);
