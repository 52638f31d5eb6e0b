import { useState } from 'react';
import { ModalPasswordCheck } from '../shared/ModalPasswordCheck';
import { ProfileScroll, SectionTitle } from '../shared/ProfileLayout';
import { SessionLoadError } from '../shared/SessionLoadError';
import { AddressBoxView } from './parts/AddressBoxView';
import { useLoginRedirect } from '@/components/Shop/Login/useLoginRedirect';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useAddressLoadFailed } from '@/contexts/Login/addresses';
import { useLogin } from '@/contexts/Login/loginSession';
import { useBiometric } from '@/contexts/Login/useBiometric';
import type { ScreenProps } from '@/navigation/params';
import type { AddressRecord } from '@/services/customers/masterData';
import { biometricSettings } from '@/services/session/biometricSettings';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

export function UserAddressesPage({ navigation }: ScreenProps<'user-adresses'>) {
  const addresses = useLogin((session) => session.allAdresses);
  const isLoading = useLogin((session) => session.isLoading);
  const isGuest = useLogin(({ userToken, isLogged }) => !userToken && !isLogged);
  const isLogged = useLogin((session) => session.isLogged);
  const hasFailed = useAddressLoadFailed() || !isLogged;
  const { authenticateBiometric } = useBiometric();
  const [isCheckOpen, setIsCheckOpen] = useState(false);
  const [addressForEdit, setAddressForEdit] = useState<AddressRecord>();
  useLoginRedirect(navigation, 'user-adresses');
  useSmartlookTracking('user-adresses');

  // `navigate` would return to a form that was opened from the cart and abandoned.
  const openForm = (ad?: AddressRecord) =>
    ad ? navigation.push('user-edit-adresses', { ad }) : navigation.push('user-add-adresses');

  const { submit: confirmIdentity } = useSubmit(async (ad?: AddressRecord) => {
    const message = `Confirme sua identidade para ${ad ? 'editar' : 'cadastrar'} endereço`;
    const isEnabled = await biometricSettings.isEnabled().catch(() => false);
    if (isEnabled && (await authenticateBiometric(message))) return openForm(ad);
    setAddressForEdit(ad);
    setIsCheckOpen(true);
  });

  return (
    <>
      {isGuest ? (
        <LoginNeeded paramsBack="user-adresses" />
      ) : (
        <ProfileScroll>
          <SectionTitle title="Endereços" />
          <NorvButton variant="action" margin={[16, 0]} onPress={() => confirmIdentity()}>
            <Text color={colors.white} size={fontSizes.fixed.subtitle}>
              <Text family={fonts.bold}>Cadastrar</Text> Endereço
            </Text>
          </NorvButton>
          {isLoading && !addresses.length && <Loader />}
          {!isLoading && !addresses.length && hasFailed && (
            <SessionLoadError>Não foi possível carregar seus endereços.</SessionLoadError>
          )}
          {addresses.map((address) => (
            <AddressBoxView
              key={address.id}
              address={address}
              onEdit={() => confirmIdentity(address)}
            />
          ))}
        </ProfileScroll>
      )}
      <ModalPasswordCheck
        isOpen={isCheckOpen}
        setIsOpen={setIsCheckOpen}
        setModalResponse={() => openForm(addressForEdit)}
        navigation={navigation}
      />
    </>
  );
}
