/*
 * Names the applied filters in one line that can be tapped, and renders nothing while there are
 * none.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import type { FilterValue } from '@/services/catalogue/filters';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  filters: FilterValue[];
  onPress(): void;
}

/**
 * The comparison yields `false` for an empty list. A bare length would yield 0, which React Native
 * would try to render as text.
 */
export const ActiveFilters = ({ filters, onPress }: Props) =>
  filters.length > 0 && (
    <Pressable accessibilityRole="button" hitSlop={8} onPress={onPress}>
      <Text style={styles.line}>
        {'Você filtrou por: '}
        <Text family={fonts.bold}>{filters.map(({ Value }) => Value).join(', ')}</Text>
      </Text>
    </Pressable>
  );

const styles = StyleSheet.create({
  line: { color: colors.subtitle, fontSize: fontSizes.fixed.text },
});
