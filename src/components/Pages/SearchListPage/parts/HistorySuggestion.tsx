import { Pressable, StyleSheet } from 'react-native';
import { SuggestionRow } from './SuggestionRow';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { HistoryEntry } from '@/contexts/History/historyStorage';
import { removeFromList, useHistory } from '@/contexts/History/HistoryProvider';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  suggestionClick(entry: HistoryEntry): void;
}

/** The recently viewed products, shown while the search field is empty. */
export function HistorySuggestion({ suggestionClick }: Props) {
  const historyList = useHistory((state) => state.historyList);
  return (
    <>
      {historyList.length > 0 && (
        <Text accessibilityRole="header" style={styles.title}>
          Recente
        </Text>
      )}
      {historyList.map((entry) => (
        <SuggestionRow
          key={entry.productId}
          icon="clock"
          text={entry.data}
          onPress={() => suggestionClick(entry)}
        >
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Remover do histórico"
            hitSlop={8}
            style={styles.remove}
            onPress={() => void removeFromList(entry).catch(() => {})}
          >
            <Icon set="feather" name="x" size={18} color={colors.tundora} />
          </Pressable>
        </SuggestionRow>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 4,
    fontFamily: fonts.heading,
    fontSize: fontSizes.fixed.heading,
  },
  remove: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
});
