/*
 * Chooses between three views: a closed notice while the chat is inactive, the conversation once
 * someone is identified, and otherwise the guest form. A logged-in customer is identified by the
 * session, a guest by what the form hands up through setGuest. The guest is held only in this
 * component's state, so leaving the screen for good means filling in the form again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatLogged } from './ChatLogged';
import { ChatLoggedOut } from './ChatLoggedOut';
import type { UserInfo } from './usePortalChat';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { environmentConstants } from '@/config/environmentConstants';
import { useCustomerSupport } from '@/contexts/CustomerSupport/CustomerSupportProvider';
import { useLogin } from '@/contexts/Login/loginSession';
import { openAddress } from '@/platform/openAddress';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { printError } from '@/utils/printError';

/** The portal's older chat: out of hours, the form for guests, or the conversation. */
export function ChatContact() {
  const { chatIsActive, config } = useCustomerSupport();
  const customer = useLogin((session) => session.userData || undefined);
  const [guest, setGuest] = useState<UserInfo>();
  // The screen can stay mounted when a customer leaves, so the guest must be cleared here or the
  // next person would chat under that name.
  useEffect(() => onCustomerLeft(() => setGuest(undefined)), []);
  const { email, firstName, lastName } = customer ?? {};
  // "Ana" with a null last name gives "Ana", without a trailing blank. A last name alone is not
  // used: the e-mail then takes its place below.
  const name = firstName && [firstName, lastName].filter(Boolean).join(' ');
  const userInfo = email ? { email, name: name || email } : guest;

  // The e-mail as key remounts the conversation when the person changes, so messages and unsent
  // text do not pass to the next one.
  return (
    <View style={styles.page}>
      {!chatIsActive ? (
        <ChatNotActive message={config.message} />
      ) : userInfo ? (
        <ChatLogged key={userInfo.email} userInfo={userInfo} />
      ) : (
        <ChatLoggedOut setUserInfo={setGuest} />
      )}
    </View>
  );
}

/**
 * The catch keeps a page that cannot be opened from becoming an unhandled rejection.
 */
const openRequestPage = () =>
  openAddress(`${environmentConstants.RECAPTCHA_BASE}/nova-solicitacao`).catch((error) =>
    printError("Couldn't load page", error),
  );

const ChatNotActive = ({ message }: { message: string }) => (
  <View style={styles.closed}>
    <Icon set="feather" name="clock" size={90} color={colors.primaryColor} />
    <Text size={fontSizes.fixed.heading} style={styles.message}>
      {message}
    </Text>
    <NorvButton height={40} borderRadius={5} padding={[0, 24]} onPress={openRequestPage}>
      Abra uma solicitação
    </NorvButton>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  closed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  message: { textAlign: 'center' },
});
