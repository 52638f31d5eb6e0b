import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useState } from 'react';
import { FormProvider, type Resolver, useWatch } from 'react-hook-form';
import { ProfileScroll, SectionTitle, TextButton } from '../shared/ProfileLayout';
import { usePersonalData } from '../shared/usePersonalData';
import { Consent } from './parts/Consent';
import { PersonalFormFields } from './parts/PersonalFormFields';
import { profileRules, type ProfileValues, startingValues } from './profileForm';
import { saveProfile } from './saveProfile';
import { useCpfCheck } from './useCpfCheck';
import { SensitiveView } from '@/analytics/sessionRecording';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import type { AppNavigation, ScreenProps } from '@/navigation/params';
import { type CustomerRecord, masterDataService } from '@/services/customers/masterData';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { useForm } from '@/stores/useForm';
import { useLoad } from '@/stores/useLoad';
import { useSubmit } from '@/stores/useSubmit';

export function PersonalDataFormPage({ navigation, route }: ScreenProps<'personalDataForm'>) {
  const { userData, loadingPage, isInCart } = usePersonalData(navigation, route);
  // The next customer has not passed the password check.
  useEffect(() => onCustomerLeft(() => navigation.popTo('personalData')), [navigation]);

  // The form stays while the session reloads or is renewed, so that nothing typed is lost.
  if (userData) return <WholeRecord {...{ userData, navigation }} isCart={isInCart.isCart} />;
  return loadingPage ? <Loader /> : <LoginNeeded paramsBack="personalData" />;
}

interface Props {
  userData: CustomerRecord;
  isCart: boolean;
  navigation: AppNavigation;
}

/** The session holds only the e-mail of a customer whose record has no name. */
function WholeRecord({ userData, ...props }: Props) {
  const email = userData.id ? undefined : userData.email;
  const { data, error, reload } = useLoad(
    email ? () => masterDataService.getDocuments(email) : undefined,
    [email],
  );
  if (error) return <LoadFailure text="Não foi possível carregar seus dados." onRetry={reload} />;
  if (email && !data) return <Loader />;
  return <PersonalDataForm {...props} userData={{ ...data, ...userData }} />;
}

function PersonalDataForm({ userData, isCart, navigation }: Props) {
  const [stored] = useState(userData);
  const form = useForm<ProfileValues>({
    defaultValues: startingValues(stored),
    mode: 'onChange',
    resolver: yupResolver(profileRules(stored)) as Resolver<ProfileValues>,
  });
  const cpfCheck = useCpfCheck(useWatch({ control: form.control, name: 'document' }), stored);
  const hasErrors = Object.keys(form.formState.errors).length > 0;

  const { submit, isSubmitting } = useSubmit(async (values: ProfileValues) => {
    const isSaved = await saveProfile(values, stored);
    if (!isSaved || !navigation.isFocused()) return;
    navigation.goBack();
    if (isCart) navigation.navigate('Carrinho', { screen: 'carrinho' });
  });

  return (
    <ProfileScroll>
      <SectionTitle title="Dados pessoais">
        <TextButton onPress={() => navigation.goBack()}>Cancelar</TextButton>
      </SectionTitle>
      <FormProvider {...form}>
        <SensitiveView>
          <PersonalFormFields userData={stored} cpfCheck={cpfCheck} />
        </SensitiveView>
        <Consent navigation={navigation} />
      </FormProvider>
      <NorvButton
        variant="action"
        disabled={isSubmitting || cpfCheck.blocksSaving || hasErrors}
        onPress={() => form.handleSubmit(submit)()}
      >
        {isSubmitting ? 'Salvando' : 'Salvar'}
      </NorvButton>
    </ProfileScroll>
  );
}
