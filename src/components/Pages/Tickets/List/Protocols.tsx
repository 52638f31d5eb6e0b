import { ScrollView, StyleSheet } from 'react-native';
import { cardStyles } from '../parts/cardParts';
import { Loading } from '../parts/Loading';
import { TicketLoginNeeded } from '../parts/TicketLoginNeeded';
import { ProtocolCard, ProtocolCardSkeleton } from './ProtocolCard';
import { useTicketList } from './useTicketList';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function Protocols({ navigation }: ScreenProps<'Protocols'>) {
  useSmartlookTracking('Protocols');
  const list = useTicketList();

  function openForm(): void {
    list.reloadOnNextFocus();
    navigation.navigate('NewProtocol');
  }

  return (
    <ScrollView style={cardStyles.page} contentContainerStyle={cardStyles.list}>
      <NorvButton variant="action" onPress={openForm}>
        Abrir novo protocolo
      </NorvButton>
      <Tickets {...list} />
    </ScrollView>
  );
}

function Tickets(list: ReturnType<typeof useTicketList>) {
  const { tickets, loadFailure, moreFailure, reload } = list;
  if (list.isLoading) return [0, 1, 2].map((key) => <ProtocolCardSkeleton key={key} />);
  if (list.needsLogin) return <TicketLoginNeeded reload={reload} />;
  if (loadFailure && !tickets.length) return <LoadFailure text={loadFailure} onRetry={reload} />;

  return (
    <>
      <Text color={colors.blackGray} size={fontSizes.fixed.subtitle}>
        Encontramos
        <Text color={colors.protocols.text.highlight} family={fonts.bold}>
          {` ${tickets.length} `}
        </Text>
        {tickets.length === 1 ? 'protocolo de atendimento' : 'protocolos de atendimento'}
      </Text>
      {loadFailure && <LoadFailure text={loadFailure} onRetry={reload} />}
      {tickets.map((ticket) => (
        <ProtocolCard key={ticket.id} ticket={ticket} />
      ))}
      {moreFailure && (
        <Text role="alert" color={colors.subtitle} style={styles.failure}>
          {moreFailure}
        </Text>
      )}
      {list.isLoadingMore && <Loading title="Carregando protocolos..." />}
      {list.hasMore && !list.isLoadingMore && (
        <NorvButton variant="action" onPress={list.loadMore}>
          Carregar mais
        </NorvButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  failure: { fontSize: fontSizes.fixed.mediumText, textAlign: 'center' },
});
