/*
 * Provides the card headed by the order's number, which the page and its skeleton share, and the
 * tracking details the page puts inside it. `Tracking` depends on the order's package alone: it
 * shows a waiting text without one, and otherwise the courier, a code to copy and a link to the
 * courier's site.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FooterLink, IconLink, LINK_COLOR } from '../../parts/IconLink';
import {
  Bold,
  Divider,
  Section,
  SectionBody,
  SectionTitle,
  TextRegular,
} from '../../parts/Section';
import { openWebPage } from '../openWebPage';
import { copyText } from '@/components/Shared/copyText';
import { Icon } from '@/components/Shared/Icon';
import type { OrderPackage } from '@/services/orders/orderRecords';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** The first card of the page, headed by the order's number. */
export const StatusCard = ({ orderId, children }: { orderId: string; children: ReactNode }) => (
  <Section
    header={
      <View style={styles.row}>
        <Icon set="feather" name="file-text" size={20} color={colors.gray} />
        <SectionTitle>
          Pedido nº <Bold color={LINK_COLOR}>{orderId}</Bold>
        </SectionTitle>
      </View>
    }
  >
    {children}
  </Section>
);

export function Tracking({ parcel }: { parcel?: OrderPackage }) {
  if (!parcel) {
    return (
      <SectionBody>
        <Bold>Aguardando informações de rastreio.</Bold>
      </SectionBody>
    );
  }
  const { trackingNumber, trackingUrl } = parcel;
  // Just the exact value 'Correios-Sedex' selects the first name; another service or a missing
  // courier gets the second. The name appears in both the delivery text and the link.
  const courier = parcel.courier === 'Correios-Sedex' ? 'Correios' : 'Ziva Norv';
  // The code and its copy button need a tracking number, but the link is shown without one too.
  // `!!` turns an empty number into false, since React Native doesn't accept a bare string inside
  // a View.
  return (
    <>
      <SectionBody style={styles.tracking}>
        <Bold size={fontSizes.caption}>Vendido pela Norv e entregue por {courier}</Bold>
        {!!trackingNumber && (
          <>
            <TextRegular>Código de Rastreamento:</TextRegular>
            <View style={[styles.row, styles.code]}>
              <View style={styles.number}>
                <Bold color={LINK_COLOR}>{trackingNumber}</Bold>
              </View>
              <IconLink
                role="button"
                text="copiar"
                icon={{ set: 'feather', name: 'copy' }}
                onPress={() => copyText(trackingNumber)}
              />
            </View>
          </>
        )}
      </SectionBody>
      <Divider />
      <FooterLink text={`Ver status no site ${courier}`} onPress={() => openWebPage(trackingUrl)} />
    </>
  );
}

/**
 * `number` takes the free width, so a long code wraps and leaves room for the copy link.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tracking: { paddingBottom: 6 },
  code: { justifyContent: 'space-between' },
  number: { flex: 1 },
});
