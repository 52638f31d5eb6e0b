import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { SearchStore } from '@/contexts/SearchList/searchStore';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props extends Pick<
  SearchStore,
  | 'foundResults'
  | 'totalProductsSearch'
  | 'isLoadingMore'
  | 'noMoreData'
  | 'hasFailed'
  | 'handleFetchMore'
> {
  toTop(): void;
}

/** Fewer cards than these are read without losing sight of the first. */
const LONG = 3;

/** What stands below the cards: more on their way, a page that didn't come, or the end. */
export function ResultsEnd({ foundResults, totalProductsSearch, toTop, ...search }: Props) {
  if (!search.noMoreData || search.isLoadingMore) {
    return (
      <View style={styles.more}>
        {search.isLoadingMore && <Loader />}
        {search.hasFailed && (
          <NorvButton onPress={search.handleFetchMore}>Tentar novamente</NorvButton>
        )}
      </View>
    );
  }
  const isOne = totalProductsSearch === 1;
  return (
    <View style={styles.end}>
      <Text style={styles.line}>
        {isOne ? 'Você já viu o ' : 'Você já viu todos os '}
        <Text family={fonts.bold}>{totalProductsSearch}</Text>
        {isOne ? ' item' : ' itens'}
      </Text>
      {foundResults.length > LONG && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Voltar ao topo"
          style={({ pressed }) => [styles.toTop, pressed && styles.pressed]}
          onPress={toTop}
        >
          <Icon set="community" name="arrow-up" color={colors.white} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Always as high: a list that grows and shrinks would take each change for a new end.
  more: { height: 88, justifyContent: 'center', paddingHorizontal: 24 },
  end: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 72,
    backgroundColor: colors.white,
  },
  line: { color: colors.text.darkGray, lineHeight: 20, textAlign: 'center' },
  toTop: {
    position: 'absolute',
    right: 12,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.primaryColor,
  },
  pressed: { opacity: 0.8 },
});
