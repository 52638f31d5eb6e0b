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
import type { Places } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { POLICIES_AND_TERMS_OPTIONS } from '@/utils/constants';

const icon = (name: GlyphName<'community'>) => (
  <Icon set="community" name={name} size={25} color={colors.cloudy} />
);

type Open = <Name extends keyof Places>(place: Name, params: Places[Name]) => () => void;

export function AccountMenu() {
  const navigationOption = useDrawerMenu((menu) => menu.navigationOption);
  const { handlePoliciesAndTermsNavigation } = usePoliciesAndTerms();
  const userData = useLogin((session) => session.userData);
  const unread = useMessages(totalUnreadMessages);
  useEffect(() => void refreshMessages(), []);

  const open: Open = (place, params) => () => navigationOption.navigate?.(place, params);
  const logIn = () =>
    navigationOption.navigate?.('loginStack', { screen: 'login', params: { backTo: 'home' } });
  const openOwn: Open = (place, params) => (userData ? open(place, params) : logIn);

  return (
    <>
      <Greeting
        customer={userData || {}}
        logIn={logIn}
        openPersonalData={open('user', { screen: 'personalData' })}
      />
      <MenuCard icon={icon('badge-account-horizontal-outline')} title="Minha conta">
        <MenuRow
          title="Minhas compras"
          onPress={openOwn('myRequests', { screen: 'myRequestsList' })}
        />
        <MenuRow title="Endereços" onPress={openOwn('user', { screen: 'user-adresses' })} />
        <MenuRow title="Dados pessoais" onPress={openOwn('user', { screen: 'personalData' })} />
      </MenuCard>
      <MenuCard
        icon={icon('wallet-giftcard')}
        title="NorvClub"
        onPress={open('norvclubStack', { screen: 'norvClub' })}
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
        onPress={open('messagesStack', { screen: 'Messages' })}
      />
      <MenuCard
        icon={icon('face-agent')}
        title="Atendimento"
        onPress={open('home', { screen: 'CustomerService' })}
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
