/*
 * Shows a failure message with a reload button, under a title that the caller chooses to say what
 * could not be loaded. It holds no state and does not retry by itself: onRetry has to start the
 * request again, and the caller removes the box when it no longer applies.
 */
import { StyleSheet, View } from 'react-native';
import { ReloadButton } from '@/components/Shared/RetryButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** For a question or a price that the evaluation service did not give. */
export const EvaluationFailure = ({ title, onRetry }: { title: string; onRetry(): void }) => (
  <View role="alert" style={styles.box}>
    <Text family={fonts.bold} size={fontSizes.subtitle} style={styles.text}>
      {title}
    </Text>
    <Text color={colors.blackGray} style={styles.text}>
      Ocorreu um erro ao se comunicar com o serviço de avaliação. Tente novamente em alguns
      instantes.
    </Text>
    <ReloadButton onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  box: { gap: 16, paddingTop: 16 },
  text: { textAlign: 'center' },
});
