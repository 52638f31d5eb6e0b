/*
 * Explains how to pay with AME, in one list for shoppers who have the app and another for those
 * who don't. The caller's open state and close handler pass straight through to the shared sheet.
 */
import { StyleSheet } from 'react-native';
import { InfoSheet, Steps } from './InfoSheet';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isOpen: boolean;
  handleClose(isOpen: false): void;
}

/**
 * Kept apart from the other list so that each is numbered from 1: two steps here, four in the
 * next.
 */
const WITH_APP = [
  'Escolha esta opção como forma de pagamento. No passo seguinte, após confirmar o pedido, o aplicativo será aberto.',
  'Finalize sua compra com o aplicativo AME.',
];

const WITHOUT_APP = [
  'Baixe o aplicativo AME no seu celular',
  'Faça o Cadastro, informe o cartão de crédito e valide conforme as instruções.',
  'Finalize as suas compras na NORV Store utilizando esta opção',
  'Verifique o recebimento do cashback (dinheiro de volta) no aplicativo AME.',
];

export const ModalAme = (props: Props) => (
  <InfoSheet {...props} title="Detalhes sobre a AME">
    <Text style={styles.heading}>Já tem o aplicativo AME?</Text>
    <Steps steps={WITH_APP} />
    <Text style={styles.question}>
      <Text style={styles.heading}>Ainda não tem o aplicativo </Text>e quer ganhar o cashback
      (dinheiro de volta)?
    </Text>
    <Steps steps={WITHOUT_APP} />
  </InfoSheet>
);

/**
 * `heading` is also nested inside `question`, where it emphasises just the first part of the
 * sentence.
 */
const styles = StyleSheet.create({
  heading: { color: '#A84E00', fontFamily: fonts.bold, fontSize: fontSizes.fixed.text },
  question: { fontSize: fontSizes.fixed.text, lineHeight: 20 },
});
