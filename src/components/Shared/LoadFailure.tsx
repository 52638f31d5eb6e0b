/*
 * Fills the free space with a centred message, exposed to screen readers as an alert, and a button
 * that calls `onRetry`.
 */
import { StyleSheet, View } from 'react-native';
import { ReloadButton } from './RetryButton';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  text?: string;
  /**
   * The `unknown` result lets callers pass an async function as it is.
   */
  onRetry(): unknown;
}

export const LoadFailure = ({ text = 'Não foi possível carregar.', onRetry }: Props) => (
  <View style={styles.page}>
    <Text role="alert" style={styles.text}>
      {text}
    </Text>
    <ReloadButton onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { color: colors.subtitle, fontSize: fontSizes.subtitle, textAlign: 'center' },
});
