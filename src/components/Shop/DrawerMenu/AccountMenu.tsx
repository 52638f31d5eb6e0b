import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Greeting } from './Greeting';
import { MenuCard, MenuRow } from './MenuCard';
import { VersionLine } from './VersionLine';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { buildSettings } from '@/config/environmentConstants';
import { useDrawerMenu } from '@/contexts/DrawerMenu/DrawerMenuProvider';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { useLogin } from '@/contexts/Login/loginSession';
import { usePoliciesAndTerms } from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import {
  refreshMessages,
  totalUnreadMessages,
  useMessages,
} from '@/contexts/Messages/MessagesProvider';
import { openAddress } from '@/platform/openAddress';
import { colors } from '@/theme/colors';
import { POLICIES_AND_TERMS_OPTIONS } from '@/utils/constants';

const icon = (name: GlyphName<'community'>) => (
  <Icon set="community" name={name} size={25} color={colors.cloudy} />
);

export function AccountMenu() {
  const navigationOption = useDrawerMenu((menu) => menu.navigationOption);
  const { handlePoliciesAndTermsNavigation } = usePoliciesAndTerms();
  const userData = useLogin((session) => session.userData);
  const unread = useMessages(totalUnreadMessages);
  useEffect(() => void refreshMessages(), []);

  const open = (tab: string, screen: string) => () => navigationOption.navigate?.(tab, { screen });
  const logIn = () =>
    navigationOption.navigate?.('loginStack', { screen: 'login', params: { backTo: 'home' } });
  const openOwn = (tab: string, screen: string) => (userData ? open(tab, screen) : logIn);

  return (
    <>
      <Greeting
        customer={userData || {}}
        logIn={logIn}
        openPersonalData={open('user', 'personalData')}
      />
      <MenuCard icon={icon('badge-account-horizontal-outline')} title="Minha conta">
        <MenuRow title="Minhas compras" onPress={openOwn('myRequests', 'myRequestsList')} />
        <MenuRow title="Endereços" onPress={openOwn('user', 'user-adresses')} />
        <MenuRow title="Dados pessoais" onPress={openOwn('user', 'personalData')} />
      </MenuCard>
      <MenuCard
        icon={icon('wallet-giftcard')}
        title="NorvClub"
        onPress={open('norvclubStack', 'norvClub')}
      />
      <MenuCard
        icon={icon('domain')}
        title="Norv Empresas"
        onPress={() => openAddress(buildSettings.BUSINESS_SITE_URL).catch(() => {})}
      />
      <MenuCard
        icon={icon('email-newsletter')}
        title="Mensagens"
        unread={unread}
        onPress={open('messagesStack', 'Messages')}
      />
      <MenuCard
        icon={icon('face-agent')}
        title="Atendimento"
        onPress={open('home', 'CustomerService')}
      />
      <MenuCard icon={icon('information-outline')} title="Sobre o aplicativo">
        {POLICIES_AND_TERMS_OPTIONS.map(({ name, referenceLink }) => (
          <MenuRow
            key={referenceLink}
            title={name}
            onPress={() => handlePoliciesAndTermsNavigation(referenceLink)}
          />
        ))}
        <VersionLine />
      </MenuCard>
      {userData && (
        <View style={styles.atFoot}>
          <MenuRow title="Sair da conta" onPress={() => handleLogout()} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ atFoot: { marginTop: 'auto' } });
