/*
 * Shows one order: timeline and tracking, address, items, payments and invoice, with actions to
 * cancel, ask for help or return to the list. The outer component mounts the inner one per order
 * id, and the inner one takes the order and its flags from `useOrderDetails` and hands them down
 * to the cards. Until there is an order, a failure notice or a skeleton takes the page's place.
 * The timeline and the invoice card share one `openInvoice`, so a download started from either
 * shows the same skeleton.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { IconLink } from '../parts/IconLink';
import { BorderBottom } from '../parts/Section';
import { MyOrderDetailsSkeleton } from './parts/MyOrderDetailsSkeleton';
import { AddressCard, InvoiceCard, ItemsCard } from './parts/OrderCards';
import { PaymentMethod } from './parts/PaymentMethod';
import { ProductTraking } from './parts/ProductTraking';
import { StatusCard, Tracking } from './parts/StatusCard';
import { useInvoice } from './useInvoice';
import { useOrderDetails } from './useOrderDetails';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { SensitiveView, useSmartlookTracking } from '@/analytics/sessionRecording';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';

type Props = ScreenProps<'myRequestProduct'>;

export function MyRequestsProductPage(props: Props) {
  useSmartlookTracking('myRequestProduct');
  // The key remounts the details when the route changes to another order id, so hook state of the
  // former order isn't carried over.
  return (
    <View style={styles.page}>
      <MyOrderDetails key={props.route.params.orderId} {...props} />
    </View>
  );
}

function MyOrderDetails({ navigation, route: { params } }: Props) {
  const { orderId } = params;
  const { order, feed, ...details } = useOrderDetails(params);
  // Undefined until the order loads, and afterwards too if the order has no package. `Tracking`
  // shows a waiting text in that case.
  const parcel = order?.packageAttachment.packages[0];
  // Called ahead of the returns below, because React needs the same hooks in the same order at
  // every render.
  const { openInvoice, isDownloading } = useInvoice(orderId, parcel?.invoiceKey);

  // Both failure notices require that no order is held, so a failed reload leaves a loaded page
  // standing.
  if (!order && details.isUnknown) {
    return <LoadFailure text="Não encontramos este pedido na sua conta." onRetry={details.retry} />;
  }
  if (!order && details.hasFailed) {
    return <LoadFailure text="Não foi possível carregar o pedido." onRetry={details.retry} />;
  }
  if (!order) return <MyOrderDetailsSkeleton orderId={orderId} />;
  // Takes the place of the loaded page and unmounts its ScrollView, unlike the skeleton shown
  // during a download.
  if (details.isPolling) return <Loader />;

  const openCustomerService = () =>
    navigation.navigate('home', {
      screen: 'CustomerServiceMenu',
      params: { orderId, back: { name: 'myRequests', screen: 'myRequestProduct' } },
    });

  // Payments come from the first transaction alone, one card each; an order without transactions
  // gets no payment card.
  return (
    <SensitiveView style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
        <StatusCard orderId={orderId}>
          <ProductTraking trackingData={feed} order={order} openInvoice={openInvoice} />
          <BorderBottom />
          <Tracking parcel={parcel} />
        </StatusCard>
        <AddressCard address={order.shippingData.address} />
        <ItemsCard order={order} />
        {order.paymentData.transactions[0]?.payments.map((payment, at) => (
          <PaymentMethod key={at} payment={payment} orderData={order} />
        ))}
        <InvoiceCard order={order} openInvoice={openInvoice} />
        {details.canCancel && (
          <NorvButton
            variant="compact"
            isPrimary={false}
            disabled={details.isSending}
            onPress={details.cancelRequest}
          >
            {details.isSending ? 'Cancelando...' : 'Cancelar o Pedido'}
          </NorvButton>
        )}
        <NorvButton variant="compact" onPress={openCustomerService}>
          Falar com a Norv
        </NorvButton>
        <IconLink
          isIconFirst
          text="Voltar para lista de compras"
          icon={{ set: 'feather', name: 'arrow-left' }}
          // Not `goBack`: opened from a notification, this page may have no list below it.
          onPress={() => navigation.popTo('myRequestsList', undefined, { merge: true })}
          style={styles.back}
        />
      </ScrollView>
      {/* Over the page instead of in its place, so that the scroll position stays. */}
      {isDownloading && <MyOrderDetailsSkeleton orderId={orderId} />}
    </SensitiveView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  sections: { gap: 12, padding: 12, paddingBottom: 24 },
  back: { justifyContent: 'center', minHeight: 44 },
});
