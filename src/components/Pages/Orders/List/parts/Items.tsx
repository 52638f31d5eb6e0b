import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { isFinalStatus, itemCountText, transitDays } from '../../orderFacts';
import { OrderProduct, OrderProductSkeleton } from '../../parts/OrderProduct';
import { Bold, BorderBottom, SectionBody, SectionRow, TextRegular } from '../../parts/Section';
import { complementText, productToReview } from '../cardProducts';
import { useCardOrder } from '../useCardOrder';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Shimmer } from '@/components/Shared/Shimmer';
import type { AppNavigation } from '@/navigation/params';
import type { OrderItem, OrderListEntry } from '@/services/orders/orderRecords';
import { getColor } from '@/services/orders/orderStatus';
import { fontSizes } from '@/theme/sizes';
import { getLabel } from '@/utils/orderStatusLabels';
import { formatPriceReal } from '@/utils/prices';

/** The body of an order's card. Each card loads its own order. */
export function Items({ item }: { item: OrderListEntry }) {
  const { order, hasFailed } = useCardOrder(item);
  if (!order && !hasFailed) return <ItemsSkeleton />;
  if (!order) {
    return (
      <SectionBody>
        <TextRegular>Não foi possível carregar os dados deste pedido.</TextRegular>
      </SectionBody>
    );
  }

  const { status, statusDescription } = order;
  const days = transitDays(order) ?? 0;
  return (
    <>
      <SectionBody>
        {status !== '' && (
          <TextRegular>
            Status: <Bold color={getColor(status)}>{statusDescription || getLabel(status)}</Bold>
          </TextRegular>
        )}
        {!isFinalStatus(status) && (
          <TextRegular>
            Entrega Prevista:{' '}
            <Bold>{`em até ${days} ${days === 1 ? 'dia útil' : 'dias úteis'}`}</Bold>
          </TextRegular>
        )}
      </SectionBody>
      {order.items.map((product, at) => (
        <Product key={at} item={product} canReview={status === 'delivered'} />
      ))}
      <SectionRow>
        <TextRegular>{itemCountText(order)}</TextRegular>
        <TextRegular>-</TextRegular>
        <TextRegular>
          Total: <Bold>{formatPriceReal(order.value)}</Bold>
        </TextRegular>
      </SectionRow>
    </>
  );
}

function Product({ item, canReview }: { item: OrderItem; canReview: boolean }) {
  const navigation = useNavigation<AppNavigation<'myRequestsList'>>();
  const complement = complementText(item);
  const openReview = () =>
    navigation.navigate('ProductEvaluation', {
      newRatingEnabled: true,
      product: productToReview(item),
    });
  return (
    <View>
      <BorderBottom />
      <OrderProduct item={item}>
        {complement !== '' && <TextRegular size={fontSizes.smallText}>{complement}</TextRegular>}
      </OrderProduct>
      {canReview && item.productId !== undefined && (
        <NorvButton variant="compact" margin={[0, 12, 12]} onPress={openReview}>
          Avaliar Produto
        </NorvButton>
      )}
    </View>
  );
}

export const ItemsSkeleton = () => (
  <>
    <SectionBody style={{ gap: 10 }}>
      <Shimmer width="58%" height={14} />
      <Shimmer width="72%" height={14} />
    </SectionBody>
    <BorderBottom />
    <OrderProductSkeleton />
    <SectionRow>
      <Shimmer width={56} height={16} />
      <Shimmer width={8} height={16} />
      <Shimmer width={96} height={16} />
    </SectionRow>
  </>
);
