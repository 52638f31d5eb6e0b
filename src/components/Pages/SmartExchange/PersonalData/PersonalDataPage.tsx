import { useState } from 'react';
import { ExchangeStepContainer } from '../shared/ExchangeStepContainer';
import { useStep } from '../shared/useStep';
import { PersonalData } from './PersonalData';
import type { PersonalDataValues } from './personalDataSchema';
import { buildServicePayload } from './servicePayload';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { navigate } from '@/navigation/navigationRef';
import type { ScreenProps } from '@/navigation/params';
import { showDialog } from '@/platform/dialog';
import { sameCustomer } from '@/services/session/currentCustomer';
import { createService, OUTCOME_UNKNOWN } from '@/services/tradeIn';

const UNCONFIRMED =
  'Não foi possível confirmar o envio do pedido. Se ele foi recebido, entraremos em contato por email. Confira seu email antes de enviar novamente.';

const showError = (text: string) => showDialog({ title: 'Erro', text });

export function PersonalDataPage({ navigation }: ScreenProps<'personalDataPage'>) {
  const { isOpen } = useStep(3);
  const price = useSmartExchange((state) => state.price);
  const [submitting, setSubmitting] = useState(false);

  async function handleSubmit(values: PersonalDataValues): Promise<void> {
    // The form's CEP check is asynchronous, and the customer may have gone back meanwhile.
    if (!navigation.isFocused()) return;
    const isSameCustomer = sameCustomer();
    setSubmitting(true);
    try {
      const payload = await buildServicePayload(values, useSmartExchange.getState());
      const operationNumber = await createService(payload);
      if (!isSameCustomer()) return;
      if (operationNumber === OUTCOME_UNKNOWN) return showError(UNCONFIRMED);
      // Also when this page was closed meanwhile: the order exists, and its number is shown once.
      // After the offline screen, only the global `navigate` still reaches the stack.
      if (operationNumber) {
        navigate('exchangeStack', { screen: 'successPage', params: { operationNumber } });
      } else showError('Não foi possível enviar o pedido. Tente novamente.');
    } catch {
      showError('Ocorreu um erro ao enviar o pedido.');
    } finally {
      setSubmitting(false);
    }
  }

  return (
    <ExchangeStepContainer>
      {isOpen && <PersonalData price={price} submitting={submitting} onSubmit={handleSubmit} />}
    </ExchangeStepContainer>
  );
}
