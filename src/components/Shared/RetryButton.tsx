import { StyleSheet } from 'react-native';
import { NorvButton } from './NorvButton';

/** Stands below the message of every failure that can be retried. `LoadFailure` draws both. */
export const RetryButton = (props: { isBusy?: boolean; onPress(): unknown }) => (
  <NorvButton variant="retry" style={styles.button} {...props}>
    Tentar novamente
  </NorvButton>
);

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
