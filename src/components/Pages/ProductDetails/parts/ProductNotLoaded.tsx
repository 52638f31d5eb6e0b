/*
 * Shows a centred message that the product is unavailable and a button that calls onRetry; it
 * keeps no state, so the caller has to start the new request and replace this view.
 */
import { StyleSheet, View } from 'react-native';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { scaled } from '@/theme/fontSizes';

/** Shown when the product request failed. */
export const ProductNotLoaded = ({ onRetry }: { onRetry(): void }) => (
  <View style={styles.page}>
    <Text size={scaled(16)} color={colors.subtitle} style={styles.text}>
      Produto <Text family={fonts.bold}>indisponível</Text> no momento
    </Text>
    <NorvButton variant="form" borderRadius={6} onPress={onRetry}>
      Tentar novamente
    </NorvButton>
  </View>
);

/**
 * flex: 1 gives the view its parent's height, without which there would be no space to centre in.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: colors.white },
  text: { textAlign: 'center' },
});
