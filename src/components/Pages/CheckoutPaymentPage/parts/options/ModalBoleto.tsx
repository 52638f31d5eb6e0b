/*
 * Explains payment by boleto as four numbered steps in the shared sheet, whose open state belongs
 * to the caller.
 */
import { InfoSheet, Steps } from './InfoSheet';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';

interface Props {
  isOpen: boolean;
  handleClose(isOpen: false): void;
}

/**
 * Must be defined above `STEPS`, which calls it while the module loads.
 */
const bold = (text: string) => <Text family={fonts.bold}>{text}</Text>;

/**
 * Built once and reused on each render. The explicit `{' '}` keeps a space that JSX would
 * otherwise drop at a line break.
 */
const STEPS = [
  <>
    O boleto bancário será exibido {bold('após o próximo passo')}, que é a confirmação do pedido.
  </>,
  <>
    Assim que o pedido de compra for confirmado, o boleto também{' '}
    {bold('será enviado para o e-mail de cadastro')}.
  </>,
  <>
    Imprima ou salve em PDF, entre no site ou aplicativo do seu banco para{' '}
    {bold('efetuar o pagamento')} com o código de barras. Também é possível{' '}
    {bold('pagar em qualquer agência bancária')}.
  </>,
  <>
    O boleto tem a {bold('validade de 3 dias')} e a confirmação do pagamento pode levar até 2 dias
    úteis. Você pode acompanhar o andamento na sua conta.
  </>,
];

export const ModalBoleto = (props: Props) => (
  <InfoSheet {...props} title="Detalhes sobre pagamento no boleto">
    <Steps steps={STEPS} />
  </InfoSheet>
);
