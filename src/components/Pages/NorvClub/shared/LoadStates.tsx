/*
 * Gives the club's lists a look for the two states without data: shimmering blocks while loading,
 * and a text with a retry button after a failure.
 */
import { StyleSheet, View } from 'react-native';
import { DialogText } from './ClubDialog';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Shimmer } from '@/components/Shared/Shimmer';

export const PlaceholderCards = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, at) => <Shimmer key={at} height={88} radius={12} />);

/**
 * The unknown return type lets an async reload be passed as it is.
 */
export const LoadFailure = ({ onRetry }: { onRetry(): unknown }) => (
  <View style={styles.failure}>
    <DialogText>Não foi possível carregar.</DialogText>
    <NorvButton variant="retry" onPress={onRetry}>
      Tentar novamente
    </NorvButton>
  </View>
);

const styles = StyleSheet.create({
  failure: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingTop: 24 },
});
