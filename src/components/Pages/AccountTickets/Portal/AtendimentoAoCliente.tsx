/*
 * Shows the ways to reach customer service: a phone card and a card for each web page. Every tap
 * goes through one function, which logs the channel and opens its address. Whenever the screen
 * gains focus, it also schedules a load of the support configuration, whose result is not used
 * here.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { cardStyles } from '../../Tickets/parts/cardParts';
import { EVENT_CLICK_CALL_SERVICE, trackEvent } from '@/analytics/attributionBridge';
import { logSupportContactTap } from '@/analytics/customAnalyticsEvents';
import { HeaderPaymentTitle } from '@/components/Shared/HeaderPaymentTitle';
import { Text } from '@/components/Shared/Text';
import { buildSettings, environmentConstants } from '@/config/environmentConstants';
import { loadConfig } from '@/contexts/CustomerSupport/CustomerSupportProvider';
import { openAddress } from '@/platform/openAddress';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { afterPaint } from '@/utils/afterPaint';
import { extractNumbers } from '@/utils/formatters';
import { printError } from '@/utils/printError';

/**
 * Shown on the card as configured; only the `tel:` address passes it through `extractNumbers`.
 */
const phone = buildSettings.AFTER_SALES_PHONE;

/**
 * Each row holds the title shown, the channel name for analytics and the address. The channel is
 * also the React key, so it must differ between rows. `as const` keeps the rows as tuples, so each
 * destructured part has its own type.
 */
const WEB_PAGES = [
  ['Abra uma Solicitação', 'new_protocol_web', environmentConstants.CHATHUB_PROTOCOL_URL],
  ['Veja as Perguntas Frequentes', 'faq_web', buildSettings.FAQ_URL],
] as const;

/**
 * A phone tap skips the attribution event but is logged as a support contact like the others. That
 * log is not awaited, so slow analytics cannot hold up the opening of the address. The `catch`
 * prints a failed opening, which would otherwise be an unhandled rejection.
 */
function contact(channel: string, address: string): void {
  if (channel !== 'phone') trackEvent(EVENT_CLICK_CALL_SERVICE);
  void logSupportContactTap(channel);
  openAddress(address).catch((error) => printError("Couldn't load page", error));
}

export function AtendimentoAoCliente() {
  // Runs at each focus, not only at the first mount. `useCallback` with an empty list keeps the
  // effect the same function; a new one at each render would run it again while the screen stays
  // focused. Whatever `afterPaint` returns becomes the effect's cleanup, which React Navigation
  // calls when the screen loses focus.
  useFocusEffect(useCallback(() => afterPaint(() => void loadConfig()), []));

  return (
    <ScrollView style={cardStyles.page} contentContainerStyle={cardStyles.list}>
      <HeaderPaymentTitle
        icon="face-agent"
        size={40}
        color={colors.blackGray}
        title="Atendimento ao Cliente"
        hasBottomLine
      />
      <Text style={styles.text}>
        Caso tenha dúvidas em relação às suas compras, entrega, estorno, troca e devolução de
        produtos, entre em contato pelos seguintes canais:
      </Text>
      <Pressable
        role="link"
        onPress={() => contact('phone', `tel:${extractNumbers(phone)}`)}
        style={[cardStyles.card, styles.card]}
      >
        <Text style={styles.text}>Telefone</Text>
        <Text style={styles.link}>{phone}</Text>
        <Text style={styles.text}>de segunda à sexta-feira</Text>
        <Text style={styles.text}>das 08:00 às 18:00</Text>
      </Pressable>
      {WEB_PAGES.map(([title, channel, address]) => (
        <Pressable
          key={channel}
          role="link"
          onPress={() => contact(channel, address)}
          style={[cardStyles.card, styles.card]}
        >
          <Text style={styles.link}>{title}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 4 },
  text: { color: colors.blackGray, fontSize: fontSizes.fixed.mediumText },
  link: {
    color: colors.linkColor,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
});
