import { StyleSheet, View } from 'react-native';
import { IAResultText } from './IAResultText';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  text: string;
  /** Undefined while the results load. */
  total?: number;
}

export function ResultsHead({ text, total }: Props) {
  const count =
    total === undefined
      ? undefined
      : `${total} ${total === 1 ? 'resultado' : 'resultados'} com base na sua pesquisa`;
  return (
    <View style={styles.head}>
      <Text accessibilityRole="header" aria-level={1} style={styles.search}>
        {'Pesquisa: '}
        <Text family={fonts.bold}>{text.trim()}</Text>
      </Text>
      <ReadAloud text={count} style={styles.count}>
        {count && <IAResultText>{count}</IAResultText>}
      </ReadAloud>
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.background,
    backgroundColor: colors.white,
  },
  search: { color: colors.tundora, fontSize: fontSizes.fixed.subtitle },
  // Reserves the line's height, so that nothing shifts when the count appears.
  count: { minHeight: 19 },
});
