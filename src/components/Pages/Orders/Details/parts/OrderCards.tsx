/*
 * Renders the address, item and invoice cards of an order, plus the coloured status text that the
 * payment cards use as well. The cards hold no state: they format what the order record contains
 * and leave out or replace what is missing. Opening the invoice is left to the caller's
 * `openInvoice`.
 */
import { StyleSheet, View } from 'react-native';
import { formatOrderDate, itemCountText } from '../../orderFacts';
import { IconLink } from '../../parts/IconLink';
import { OrderProduct } from '../../parts/OrderProduct';
import {
  Bold,
  BorderBottom,
  Divider,
  Section,
  SectionBody,
  SectionRow,
  SectionTitle,
  TextRegular,
} from '../../parts/Section';
import type { CommerceOrder, OrderAddress } from '@/services/orders/orderRecords';
import { getColor } from '@/services/orders/orderStatus';
import { fontSizes } from '@/theme/sizes';
import { getOrderStatusLabel } from '@/utils/orderStatusLabels';
import { priceLabels } from '@/utils/priceLabels';
import { formatPriceReal } from '@/utils/prices';

/**
 * The colour depends on the status code alone, while the label also takes the order's description
 * into account.
 */
export const StatusText = ({ order: { status, statusDescription } }: { order: CommerceOrder }) => (
  <Bold size={fontSizes.mediumText} color={getColor(status)}>
    {getOrderStatusLabel(status, statusDescription)}
  </Bold>
);

export function AddressCard({ address }: { address: OrderAddress }) {
  const { receiverName, street, neighborhood, city, state, postalCode, country } = address;
  // Filtering first keeps the separator out when one part is missing: a state 'PE' without a city
  // gives 'PE'. With neither, the result is empty and the filter over the address lines drops it.
  const place = [city, state].filter(Boolean).join(' -');
  return (
    <Section
      header={
        <SectionTitle>
          Endereço de <Bold>Entrega</Bold>
        </SectionTitle>
      }
    >
      <SectionBody>
        {!!receiverName && <Bold>{receiverName}</Bold>}
        {[street, neighborhood, place, postalCode, country].filter(Boolean).map((line, at) => (
          <TextRegular key={at}>{line}</TextRegular>
        ))}
      </SectionBody>
    </Section>
  );
}

/**
 * Gifts show 'Brinde' in place of a price. The 'Tax' total is left out by its id, whereas the
 * labels of the others are looked up by name. The final value is the order's own `value`, not a
 * sum of the rows above it. Items are keyed by position, so the same product may appear twice.
 */
export const ItemsCard = ({ order }: { order: CommerceOrder }) => (
  <Section
    header={
      <SectionTitle>
        <Bold>Detalhes </Bold>do Pedido
      </SectionTitle>
    }
  >
    {order.items.map((item, at) => (
      <View key={at}>
        {at > 0 && <BorderBottom />}
        <OrderProduct item={item}>
          <View style={styles.price}>
            <TextRegular>{item.isGift ? 'Brinde' : formatPriceReal(item.price)}</TextRegular>
          </View>
        </OrderProduct>
      </View>
    ))}
    <Divider />
    <SectionBody>
      {order.totals
        .filter(({ id }) => id !== 'Tax')
        .map(({ name = '', value }, at) => (
          <SectionRow key={at} style={styles.total}>
            <TextRegular>{priceLabels[name]}</TextRegular>
            <TextRegular>{formatPriceReal(value)}</TextRegular>
          </SectionRow>
        ))}
    </SectionBody>
    <Divider />
    <SectionRow>
      <Bold>{itemCountText(order)}</Bold>
      <TextRegular>
        Valor final <Bold size={fontSizes.subtitle}>{formatPriceReal(order.value)}</Bold>
      </TextRegular>
    </SectionRow>
  </Section>
);

/**
 * The invoice key decides between the two contents: with it come the issue date and the link,
 * without it the order's status. A date that formats to nothing shows as '-'.
 */
export function InvoiceCard({ order, openInvoice }: { order: CommerceOrder; openInvoice(): void }) {
  // The page also takes the first package's key for `useInvoice`, so the card and the download
  // refer to the same invoice.
  const [parcel] = order.packageAttachment.packages;
  return (
    <Section
      header={
        <SectionTitle>
          <Bold>Nota Fiscal</Bold> eletrônica
        </SectionTitle>
      }
    >
      <SectionRow>
        {parcel?.invoiceKey ? (
          <>
            <View>
              <Bold size={fontSizes.text}>Emitida em:</Bold>
              <TextRegular>{formatOrderDate(parcel.issuanceDate) || '-'}</TextRegular>
            </View>
            <IconLink
              role="button"
              text="Abrir Nota Fiscal"
              icon={{ set: 'feather', name: 'download' }}
              onPress={openInvoice}
            />
          </>
        ) : (
          <StatusText order={order} />
        )}
      </SectionRow>
    </Section>
  );
}

const styles = StyleSheet.create({ price: { alignItems: 'flex-end' }, total: { padding: 0 } });
