/*
 * Shows the customer's orders page by page and hands the id of the tapped one back to the screen
 * that opened this list. The hook supplies the entries, their separately loaded details and the
 * paging state, and this component only decides which of them to show. A card appears as soon as
 * its list entry is there, and its details follow when they arrive.
 */
import { ActivityIndicator, ScrollView } from 'react-native';
import { cardStyles } from '../parts/cardParts';
import { OrderCard, OrderCardSkeleton } from './OrderCard';
import { useOrderPicker } from './useOrderPicker';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** Lets the customer choose the order that a new ticket concerns. */
export function MyRequestsScreen({ navigation, route }: ScreenProps<'MyRequestsScreen'>) {
  // An error with `pages` at 0 means that nothing could be shown, so the failure view offers
  // `loadNext` as its retry. After an error on a later page the loaded cards stay, and the button
  // below them calls the same function.
  const { items, details, pages, error, isLast, isLoading, isLoadingMore, loadNext } =
    useOrderPicker();

  function choose(orderId: string): void {
    // A second tap during the transition would also close the form.
    if (!navigation.isFocused()) return;
    // The setter travels in the route's params and is called before this screen closes. Without
    // it, a tap just goes back.
    route.params?.setSelectedProduct?.(orderId);
    navigation.goBack();
  }

  return (
    <ScrollView style={cardStyles.page} contentContainerStyle={cardStyles.list}>
      <Text
        accessibilityRole="header"
        color={colors.blackGray}
        family={fonts.semibold}
        size={fontSizes.fixed.subtitle}
      >
        Clique em um pedido para selecionar
      </Text>
      {isLoading && [0, 1, 2].map((key) => <OrderCardSkeleton key={key} />)}
      {Boolean(error) && pages === 0 && (
        <LoadFailure text="Não foi possível carregar os pedidos." onRetry={loadNext} />
      )}
      {pages > 0 && items.length === 0 && (
        <Text color={colors.blackGray}>Nenhum pedido disponível</Text>
      )}
      {items.map(({ entry, key }) => (
        <OrderCard
          key={key}
          entry={entry}
          details={details[entry.orderId]}
          onPress={() => choose(entry.orderId)}
        />
      ))}
      {isLoadingMore && (
        <ActivityIndicator aria-label="Carregando" size="large" color={colors.greenLime} />
      )}
      {pages > 0 && !isLast && !isLoadingMore && (
        <NorvButton variant="action" onPress={loadNext}>
          Carregar mais
        </NorvButton>
      )}
    </ScrollView>
  );
}
