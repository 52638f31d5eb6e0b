/*
 * Renders the card for one payment of an order. `PaymentMethod` supplies the frame and `Variant`
 * picks the content by payment system, passing it through `withFooter`, which adds the order's
 * status and an amount. An unlisted system gets a placeholder without that footer. The small
 * components at the end are the building blocks of the variants.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconLink, LINK_COLOR } from '../../parts/IconLink';
import {
  Bold,
  Section,
  SectionBody,
  SectionRow,
  SectionTitle,
  TextRegular,
} from '../../parts/Section';
import { openWebPage } from '../openWebPage';
import { StatusText } from './OrderCards';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { BrandMark } from '@/components/Shop/Payment/BrandMark';
import { AmeLogo, PixLogo } from '@/components/Shop/Payment/PaymentLogos';
import type { CommerceOrder, OrderPayment } from '@/services/orders/orderRecords';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { getCreditCardName } from '@/utils/getCreditCardName';
import { PAYMENTS_ID } from '@/utils/payments';
import { formatPriceReal } from '@/utils/prices';

interface Props {
  payment: OrderPayment;
  orderData: CommerceOrder;
}

export const PaymentMethod = (props: Props) => (
  <Section
    header={
      <SectionTitle>
        Forma de <Bold>pagamento</Bold>
      </SectionTitle>
    }
  >
    <Variant {...props} />
  </Section>
);

/**
 * The status and `isPending` come from the order, not the payment. An order paid in two parts
 * therefore shows the same status on both cards, each with its own amount.
 */
function Variant({ payment, orderData }: Props) {
  const isPending = orderData.status === 'payment-pending';
  // Omitting `amount` shows the payment's value; cards pass their number of instalments instead.
  const withFooter = (
    body: ReactNode,
    amount = <Bold size={fontSizes.mediumText}>{formatPriceReal(payment.value)}</Bold>,
  ) => (
    <>
      <SectionBody style={styles.body}>{body}</SectionBody>
      <SectionRow>
        <StatusText order={orderData} />
        <View style={styles.amount}>{amount}</View>
      </SectionRow>
    </>
  );

  // `switch` compares strictly and `paymentSystem` is matched as a string, so each id goes through
  // `String` first. Without that, a numeric id would fall to the default.
  switch (payment.paymentSystem) {
    // The link opens outside the app through `openWebPage`, which ignores addresses that aren't
    // http or https.
    case String(PAYMENTS_ID.boletoBancario):
      return withFooter(
        <>
          <IconLink
            text="abrir boleto"
            icon={{ set: 'feather', name: 'download' }}
            onPress={() => openWebPage(payment.url)}
            style={styles.right}
          />
          <PaidAtOnce name="Boleto Bancário">
            <Icon set="community" name="barcode" size={36} />
          </PaidAtOnce>
        </>,
      );
    case String(PAYMENTS_ID.pix):
      return withFooter(
        <>
          {isPending && <Hint text="Chave para pagamento" icon="qrcode-scan" />}
          <PaidAtOnce name="Pix">
            <PixLogo size={LOGO_SIZE} />
          </PaidAtOnce>
        </>,
      );
    // Both ids share one layout, because `CreditCard` works out the brand from the card's first
    // digits and not from the id. A payment without `installments` reads '1x'.
    case String(PAYMENTS_ID.visa):
    case String(PAYMENTS_ID.mastercard):
      return withFooter(
        <CreditCard payment={payment} />,
        <TextRegular size={fontSizes.caption}>
          Parcelado em<Bold>{` ${payment.installments ?? 1}x`}</Bold>
        </TextRegular>,
      );
    case String(PAYMENTS_ID.ame):
      return withFooter(
        <>
          {isPending && <Hint text="Abrir aplicativo AME" icon="open-in-new" />}
          <AmeLogo size={LOGO_SIZE} />
        </>,
      );
    default:
      return (
        <SectionBody>
          <Bold>...</Bold>
        </SectionBody>
      );
  }
}

/**
 * Declared below its use in `Variant`, which works because that code runs at render, after the
 * module has been evaluated.
 */
const LOGO_SIZE = 70;

/**
 * Text and icon only: it has the colour of a link but handles no press.
 */
const Hint = ({ text, icon }: { text: string; icon: GlyphName<'community'> }) => (
  <View style={[styles.line, styles.right]}>
    <TextRegular color={LINK_COLOR}>{text}</TextRegular>
    <Icon set="community" name={icon} size={20} color={LINK_COLOR} />
  </View>
);

const PaidAtOnce = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.line}>
    {children}
    <TextRegular size={fontSizes.largeText}>
      <Bold>{name}</Bold> à vista
    </TextRegular>
  </View>
);

/**
 * Missing details have fallbacks. Without a brand but with the last digits 1234, the line reads
 * 'Cartão - **** **** **** 1234' beside a generic icon; without the digits, a fourth group of
 * asterisks ends it.
 */
function CreditCard({ payment }: Pick<Props, 'payment'>) {
  const brand = getCreditCardName(payment.firstDigits);
  return (
    <>
      <View style={styles.line}>
        <Icon set="feather" name="credit-card" size={28} color={colors.alto} />
        <Bold size={fontSizes.mediumText}>Cartão de Crédito</Bold>
      </View>
      <View style={[styles.line, styles.card]}>
        {brand ? (
          <BrandMark brand={brand} />
        ) : (
          <Icon set="community" name="credit-card-outline" size={32} color={colors.gray} />
        )}
        <TextRegular size={fontSizes.text}>
          {`${brand || 'Cartão'} - **** **** **** ${payment.lastDigits || '****'}`}
        </TextRegular>
      </View>
    </>
  );
}

/**
 * `card` is applied after `line`, so its gap of 2 replaces the 8.
 */
const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  right: { alignSelf: 'flex-end' },
  card: { marginTop: 6, gap: 2 },
  amount: { minWidth: '35%', alignItems: 'flex-end' },
});
