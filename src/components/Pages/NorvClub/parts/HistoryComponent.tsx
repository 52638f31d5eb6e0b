/*
 * Lists the point movements of the logged customer, one page at a time. The e-mail from the login
 * session goes into the paged loader, whose items become rows, while its flags choose between a
 * loader, a failure, an empty text and the list. A failed first page replaces the whole view, but
 * a failed later page keeps the rows, and the button below them tries again.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '../shared/ClubDialog';
import { clubStyles } from '../shared/clubStyles';
import { RoundIcon } from '../shared/RoundIcon';
import { useMemberEmail } from '../shared/useClubLogin';
import type { Glyph } from '@/components/Shared/Icon';
import { Loader } from '@/components/Shared/Loader';
import { LongList } from '@/components/Shared/LongList';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { handleRequestError } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { type ClubHistoryEntry, getCustomerHistory } from '@/services/club/norvClub';
import { usePages } from '@/stores/usePages';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatToDate } from '@/utils/formatters';

const DRAWINGS = {
  madeAPurchase: { set: 'feather', name: 'shopping-bag' },
  changedByAdmin: { set: 'community', name: 'shield-account-variant-outline' },
  tradedForReward: { set: 'community', name: 'wallet-giftcard' },
  default: { set: 'feather', name: 'user' },
} satisfies Record<string, Glyph>;

/**
 * The lookup in HistoryItem falls back to the default drawing for a type that is not listed here.
 * For example, 4 gives the gift card, while 1 or undefined gives the user icon.
 */
const DRAWING_BY_POINT_TYPE = new Map<number | undefined, Glyph>([
  [0, DRAWINGS.madeAPurchase],
  [3, DRAWINGS.changedByAdmin],
  [4, DRAWINGS.tradedForReward],
]);

export function HistoryComponent() {
  const email = useMemberEmail();
  const { items, pages, isLast, isLoading, isLoadingMore, error, loadNext } = usePages(
    async (page) => {
      // The service tells whether more pages follow and the paging hook wants the opposite, so
      // HasNextPage false becomes isLast true, which removes the footer button.
      const { Items, HasNextPage } = await getCustomerHistory(email, page);
      return { items: Items, isLast: !HasNextPage };
    },
    [email],
    { forCustomer: true },
  );

  // The message is raised in an effect, since raising it during the render would repeat it at each
  // render while the error lasts. The value of pages tells a failed first load from a failed
  // continuation.
  useEffect(() => {
    if (!error) return;
    handleRequestError(
      pages ? 'Ocorreu um erro ao buscar mais itens' : 'Ocorreu um erro ao buscar o histórico',
    );
  }, [error, pages]);

  if (isLoading) return <Loader />;
  // With pages already loaded an error passes this line, so the rows stay on screen.
  if (error && !pages) return <LoadFailure onRetry={loadNext} />;
  // The failure check above comes first, so that a first load that failed is not reported as an
  // empty history.
  if (!items.length) return <Text style={styles.empty}>Nada por aqui...</Text>;

  // The text is dropped while the button is busy, so the accessibility label is what still names
  // it for a screen reader.
  const loadMore = (
    <TextButton
      uppercase
      margin={[8, 16]}
      textColor={colors.primaryColor}
      accessibilityLabel="Carregar mais"
      isBusy={isLoadingMore}
      onPress={loadNext}
    >
      {!isLoadingMore && 'Carregar mais'}
    </TextButton>
  );
  return (
    <LongList
      data={items}
      keyExtractor={keyOfRow}
      renderItem={renderRow}
      ListFooterComponent={isLast ? null : loadMore}
    />
  );
}

/**
 * The position serves as the key, which suits rows that keep their places. Inserting an entry at
 * the front would shift the key of each row after it.
 */
const keyOfRow = (_entry: ClubHistoryEntry, index: number) => String(index);
const renderRow = ({ item }: { item: ClubHistoryEntry }) => <HistoryItem history={item} />;

/**
 * The memo compares the entry by reference, so a row is not drawn again when the list renders with
 * the same object.
 */
const HistoryItem = memo(function HistoryItem({ history }: { history: ClubHistoryEntry }) {
  // Date is renamed because the component needs the global Date below. A missing date becomes '',
  // which parses to NaN and so leaves the date text out.
  const { Title, Points, PointType, Date: date = '' } = history;
  // Zero counts as not earned. 50 is shown as "+ 50" in the primary colour, and -50 as "-50" in
  // the danger colour, with the minus sign coming from the number itself.
  const isEarned = Points > 0;
  return (
    <View style={[clubStyles.row, styles.row]}>
      <RoundIcon glyph={DRAWING_BY_POINT_TYPE.get(PointType) ?? DRAWINGS.default} />
      <View style={styles.texts}>
        <Text style={styles.title}>{Title}</Text>
        <Text style={clubStyles.cardText}>
          <Text family={fonts.bold} color={isEarned ? colors.primaryColor : colors.dangerColor}>
            {isEarned ? `+ ${Points}` : `${Points}`}
          </Text>{' '}
          pontos
        </Text>
      </View>
      {!Number.isNaN(Date.parse(date)) && <Text style={styles.date}>{formatToDate(date)}</Text>}
    </View>
  );
});

const styles = StyleSheet.create({
  empty: {
    marginVertical: 'auto',
    color: colors.blackGray,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
  row: {
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.grayTitle, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.text },
  date: { color: colors.blackGray, fontSize: fontSizes.fixed.caption },
});
