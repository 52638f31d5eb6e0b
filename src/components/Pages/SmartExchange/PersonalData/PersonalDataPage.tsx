/*
 * Sends the finished exchange order and decides how its outcome is told. The form's values and a
 * snapshot of the flow state become a payload, and the service answers with an operation number,
 * an unknown outcome or nothing. As the customer may leave or change during the request, both are
 * recorded before it starts and checked afterwards. Success leads to the success page if the
 * customer is still here, and to a dialog otherwise.
 */
import { useState } from 'react';
import { ExchangeStepContainer } from '../shared/ExchangeStepContainer';
import { useStep } from '../shared/useStep';
import { PersonalData } from './PersonalData';
import type { PersonalDataValues } from './personalDataSchema';
import { buildServicePayload } from './servicePayload';
import {
  resetFlow,
  type SmartExchangeState,
  useSmartExchange,
} from '@/contexts/SmartExchange/SmartExchangeProvider';
import { markPage } from '@/navigation/navigationRef';
import type { ScreenProps } from '@/navigation/params';
import { showDialog } from '@/platform/dialog';
import { sameVisitor } from '@/services/session/currentCustomer';
import { createService, OUTCOME_UNKNOWN } from '@/services/tradeIn/tradeIn';

/**
 * For an order that may have been received. Unlike the message for a plain failure it doesn't
 * simply ask for another try, which could place the order twice.
 */
const UNCONFIRMED =
  'Não foi possível confirmar o envio do pedido. Se ele foi recebido, entraremos em contato por email. Confira seu email antes de enviar novamente.';

/** For a response that arrives after the customer has gone elsewhere. */
function reportLate(operationNumber: string, { photos }: SmartExchangeState): void {
  showDialog({
    title: 'Seu pedido foi enviado com sucesso!',
    text: `O número da operação é ${operationNumber}. Em breve entraremos em contato por email.`,
  });
  // The completed flow could send the same order again. A new one may have been started meanwhile.
  if (useSmartExchange.getState().photos === photos) resetFlow();
}

const showError = (text: string) => showDialog({ title: 'Erro', text });

export function PersonalDataPage({ navigation }: ScreenProps<'personalDataPage'>) {
  const { isOpen } = useStep(3);
  const price = useSmartExchange((state) => state.price);
  const [submitting, setSubmitting] = useState(false);

  async function handleSubmit(values: PersonalDataValues): Promise<void> {
    // The form's CEP check is asynchronous, and the customer may have gone back meanwhile.
    if (!navigation.isFocused()) return;
    // Both marks must be taken before the first `await`, because they compare the later situation
    // with the one at this moment.
    const hasLeft = markPage();
    const isSameVisitor = sameVisitor();
    setSubmitting(true);
    try {
      // Read at the moment of sending, not from a render. The same snapshot goes to `reportLate`,
      // which compares its `photos` by reference to tell whether this flow is still the current
      // one.
      const flow = useSmartExchange.getState();
      const payload = await buildServicePayload(values, flow);
      const operationNumber = await createService(payload);
      // Comes before each message, so that one customer's result, operation number included, isn't
      // shown to the next one using the app.
      if (!isSameVisitor()) return;
      // Has to be told apart from an empty result, for which the next line suggests trying again.
      if (operationNumber === OUTCOME_UNKNOWN) return showError(UNCONFIRMED);
      if (!operationNumber) return showError('Não foi possível enviar o pedido. Tente novamente.');
      if (hasLeft()) reportLate(operationNumber, flow);
      else navigation.navigate('successPage', { operationNumber });
    } catch {
      // Also reached when a photo can't be read, in which case `createService` was not called.
      if (isSameVisitor()) showError('Ocorreu um erro ao enviar o pedido.');
    } finally {
      // Runs after the early returns above too, so the button doesn't keep its sending label.
      setSubmitting(false);
    }
  }

  return (
    <ExchangeStepContainer>
      {isOpen && <PersonalData price={price} submitting={submitting} onSubmit={handleSubmit} />}
    </ExchangeStepContainer>
  );
}
