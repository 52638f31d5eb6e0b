import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalPasswordCheck } from '../shared/ModalPasswordCheck';
import { ProfileScroll, SectionTitle, TextButton } from '../shared/ProfileLayout';
import { SessionLoadError } from '../shared/SessionLoadError';
import { usePersonalData } from '../shared/usePersonalData';
import { BiometricSettings } from './parts/BiometricSettings';
import { ModalPontivaRedirec } from './parts/ModalPontivaRedirec';
import { personalDataLines } from './personalDataLines';
import { SensitiveView } from '@/analytics/sessionRecording';
import { Loader } from '@/components/Shared/Loader';
import { Text } from '@/components/Shared/Text';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useBiometric } from '@/contexts/Login/useBiometric';
import type { ScreenProps } from '@/navigation/params';
import type { CustomerRecord } from '@/services/customers/masterData';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { customerKey, useCurrentCustomer } from '@/services/session/currentCustomer';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

export function PersonalDataViewPage({ navigation, route }: ScreenProps<'personalData'>) {
  const { userData, userToken, loadingPage, isInCart } = usePersonalData(navigation, route);
  const customer = useCurrentCustomer();
  const [isCheckOpen, setIsCheckOpen] = useState(false);
  const [isDeletionOpen, setIsDeletionOpen] = useState(false);
  const openForm = () => navigation.navigate('personalDataForm', isInCart);

  function content() {
    // A reload after a saved form shows the new data at once.
    if (loadingPage && !userData) return <Loader />;
    if (!userToken) return <LoginNeeded paramsBack="personalData" />;
    if (!userData)
      return <SessionLoadError>Não foi possível carregar seus dados.</SessionLoadError>;
    return (
      <PersonalDataView
        userData={userData}
        setShowForm={openForm}
        askForPassword={() => setIsCheckOpen(true)}
        askToDelete={() => setIsDeletionOpen(true)}
      />
    );
  }

  // The dialogs stay mounted during a session reload, so that a deletion always ends in a logout.
  return (
    <>
      {content()}
      <ModalPasswordCheck
        isOpen={isCheckOpen}
        setIsOpen={setIsCheckOpen}
        setModalResponse={openForm}
        navigation={navigation}
        route={route}
      />
      <ModalPontivaRedirec
        key={customer}
        isOpen={isDeletionOpen}
        setModalRedirecOpen={setIsDeletionOpen}
      />
    </>
  );
}

/** Turns biometric login off when it is not set up for this account. */
async function hasBiometricLogin(email: string): Promise<boolean> {
  const isEnabled = await biometricSettings.isEnabled();
  const stored = await biometricCredentials.read();
  if (isEnabled && stored && customerKey(stored.email) === customerKey(email)) return true;
  await biometricSettings.setEnabled(false);
  return false;
}

interface Props {
  userData: CustomerRecord;
  setShowForm(): void;
  askForPassword(): void;
  askToDelete(): void;
}

function PersonalDataView({ userData, setShowForm, askForPassword, askToDelete }: Props) {
  const { authenticateBiometric } = useBiometric();
  const { submit: handleEditPress } = useSubmit(async () => {
    const isConfirmed =
      (await hasBiometricLogin(userData.email ?? '').catch(() => false)) &&
      (await authenticateBiometric('Confirme sua identidade para editar seus dados'));
    if (isConfirmed) setShowForm();
    else askForPassword();
  });

  return (
    <ProfileScroll>
      <SensitiveView style={styles.content}>
        <SectionTitle title="Dados pessoais">
          <TextButton onPress={handleEditPress}>Editar</TextButton>
        </SectionTitle>
        {personalDataLines(userData).map(({ label, value }) => (
          <View key={label} accessible>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
        <SectionTitle title="Dados e Privacidade" />
        <BiometricSettings />
        <View style={styles.deletion}>
          <TextButton isDestructive onPress={askToDelete}>
            Excluir conta
          </TextButton>
        </View>
      </SensitiveView>
    </ProfileScroll>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  label: { color: colors.blackGray, fontSize: fontSizes.fixed.smallText },
  value: {
    marginTop: 2,
    color: colors.grayTitle,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.subtitle,
  },
  deletion: { alignItems: 'flex-start', marginTop: 8 },
});
