import { StyleSheet, View } from 'react-native';
import { IAResultText } from './IAResultText';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props {
  text: string;
  /** Unknown while they load. */
  total?: number;
}

export const ResultsHead = ({ text, total }: Props) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" style={styles.search}>
      {'Pesquisa: '}
      <Text family={fonts.bold}>{text.trim()}</Text>
    </Text>
    <View accessibilityLiveRegion="polite" style={styles.count}>
      {total !== undefined && (
        <IAResultText>
          {`${total} ${total === 1 ? 'resultado' : 'resultados'} com base na sua pesquisa`}
        </IAResultText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: {
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.background,
    backgroundColor: colors.white,
  },
  search: { color: colors.tundora, fontSize: 16 },
  // The line's place, so that nothing moves when it comes.
  count: { minHeight: 19 },
});
