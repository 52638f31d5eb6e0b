import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bar, cardStyles, Field, FieldSkeleton, formatDay } from '../parts/cardParts';
import { ProtocolStatusBadge } from '../parts/ProtocolStatusBadge';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { clearChangedProtocols, useProtocols } from '@/contexts/Protocols/useProtocols';
import type { AppNavigation } from '@/navigation/params';
import type { NormalizedProtocol } from '@/services/tickets/protocolRecords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const { text, updatedStatus } = colors.protocols;

export const ProtocolCard = memo(function ProtocolCard({ ticket }: { ticket: NormalizedProtocol }) {
  const navigation = useNavigation<AppNavigation<'Protocols'>>();
  const { id, orderId, subject, creationDate, ticketStatus } = ticket;
  const hasChanged = useProtocols(({ changedProtocols }) => changedProtocols.includes(id));

  function openDetails(): void {
    if (hasChanged) clearChangedProtocols();
    navigation.navigate('ProtocolDetails', { protocol: ticket, id });
  }

  return (
    <View role="article" style={cardStyles.card}>
      <View style={cardStyles.row}>
        {orderId ? (
          <Field label="N° do pedido" value={orderId} color={text.orderNumber} flex={1} />
        ) : null}
        <Field label="Assunto" value={subject || '—'} flex={1} />
      </View>
      <View style={cardStyles.row}>
        <Field label="N° protocolo" value={id} color={text.protocolNumber} flex={1}>
          {hasChanged && <Text style={styles.updated}>Status atualizado</Text>}
        </Field>
        <Field label="Data de abertura" value={formatDay(creationDate)} flex={1} />
      </View>
      <Field label="Status">
        <ProtocolStatusBadge status={ticketStatus} />
      </Field>
      <NorvButton variant="compact" isPrimary={false} onPress={openDetails}>
        Detalhes do protocolo
      </NorvButton>
    </View>
  );
});

export const ProtocolCardSkeleton = () => (
  <View aria-hidden style={cardStyles.card}>
    {[0, 1].map((row) => (
      <View key={row} style={cardStyles.row}>
        <FieldSkeleton flex={1} />
        <FieldSkeleton flex={1} />
      </View>
    ))}
    <FieldSkeleton height={26} />
    <Bar width="100%" height={40} />
  </View>
);

const styles = StyleSheet.create({
  updated: {
    alignSelf: 'flex-start',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: updatedStatus.border,
    borderRadius: 3,
    backgroundColor: updatedStatus.background,
    color: updatedStatus.text,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.caption,
  },
});
