/*
 * Fills the space it is given with a centred heading, the `title` passed in, above a fixed line of
 * text. It holds no state and loads nothing, so the title alone tells one use from another.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/fontSizes';

/** Stands in for a screen that is still to be built. */
export function ComingPage({ title }: { title: string }) {
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" family={fonts.heading} size={fontSizes.title}>
        {title}
      </Text>
      <Text color={colors.gray}>Em breve</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 24,
    backgroundColor: colors.background,
  },
});
