/*
 * Takes a form from login to answer: first a customer token is needed, then the form loads, then
 * its answers are sent. One state records how the sending ended and decides which view replaces
 * the form. The answers of a failed attempt are kept in that state, so that a retry can send them
 * again.
 */
import { useState } from 'react';
import { FormBody } from './parts/FormBody';
import { useLoginGate } from './useLoginGate';
import { errorAnimation } from '@/components/Shared/DrawnAnimation/errorAnimation';
import { successCheckAnimation } from '@/components/Shared/DrawnAnimation/successCheckAnimation';
import { Loader } from '@/components/Shared/Loader';
import { handleRequestError } from '@/components/Shared/messages';
import { RetryButton } from '@/components/Shared/RetryButton';
import { SuperappGenericLoader } from '@/components/Shared/SuperappGenericLoader';
import type { AppNavigation, ScreenProps } from '@/navigation/params';
import { getForm, sendFormAnswers } from '@/services/content/forms';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { printError } from '@/utils/printError';
import { useSubmit } from '@/stores/useSubmit';

type Answers = Record<string, string>;

/** A form of the back end. Leaving the screen or changing the customer discards the answers. */
export function Form({ navigation, route: { params } }: ScreenProps<'formPage'>) {
  const userToken = useLoginGate(navigation);
  if (!userToken) return <Loader />;
  // A new key mounts a new visit, which drops the typed answers and the outcome of the previous
  // customer or form.
  return (
    <FormVisit key={params.formId + userToken} formId={params.formId} navigation={navigation} />
  );
}

function FormVisit({ formId, navigation }: { formId: string; navigation: AppNavigation }) {
  // Undefined until the first attempt ends.
  const [outcome, setOutcome] = useState<'sent' | { unsent: Answers }>();

  // After a failed load there is still no form, so the loader stays up while the app goes to the
  // home.
  const { data: form } = useLoad(() => getForm(formId), [formId], {
    onError(error) {
      printError('Failed to load the form:', error);
      handleRequestError('Ocorreu um erro ao carregar o formulário');
      navigation.navigate('home');
    },
  });

  // The error is caught here and becomes an outcome. The answers must be stored with it, because
  // the form body is unmounted while sending and loses its fields.
  const { submit, isSubmitting } = useSubmit(async (answers: Answers) => {
    try {
      await sendFormAnswers(formId, answers);
      setOutcome('sent');
    } catch (error) {
      printError('Failed to send the form:', error);
      setOutcome({ unsent: answers });
    }
  });

  if (!form) return <Loader />;
  // Checked before the outcome, because during a retry the outcome is still the earlier failure
  // and would hide the progress.
  if (isSubmitting) return <SuperappGenericLoader showLogoNorv title="Enviando Resposta" />;
  if (outcome === 'sent') {
    return <SuperappGenericLoader title="Resposta Enviada" animatedCard={successCheckAnimation} />;
  }
  if (outcome) {
    return (
      <SuperappGenericLoader
        title="Não foi possível enviar a resposta"
        subTitle="Por favor, tente novamente"
        animatedCard={errorAnimation}
        color={colors.dangerColor}
      >
        <RetryButton onPress={() => submit(outcome.unsent)} />
      </SuperappGenericLoader>
    );
  }
  return <FormBody form={form} onSend={submit} />;
}
