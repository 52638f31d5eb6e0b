/*
 * Picks what appears below the selected payment option from the platform's name for it. Depending
 * on the name, that is a short text, a link to an explanatory dialog, nothing at all, or the card
 * form passed in by the caller. The dialogs' open state is kept here and shared, since one name
 * renders at most one dialog.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalAme } from './ModalAme';
import { ModalBoleto } from './ModalBoleto';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** The platform's `paymentSystemName`. */
  name?: string;
  /** The card form. */
  card: ReactNode;
}

/** The explanation or form shown below the selected option. */
export function OptionDetails({ name, card }: Props) {
  // Declared before the `switch` because hooks must run in the same order on each render,
  // including for names that need no dialog.
  const [isOpen, setIsOpen] = useState(false);
  const more = (
    <Text onPress={() => setIsOpen(true)} style={styles.link}>
      Saiba mais
    </Text>
  );

  // Names are matched exactly, including case and accents: "pix" would not match "Pix" and would
  // get the card form.
  switch (name) {
    case 'Pix':
      return (
        <View style={styles.box}>
          <Text style={styles.text}>
            O código Pix gerado para o pagamento é válido por 10 minutos após a finalização do
            pedido.
          </Text>
        </View>
      );
    // Both names lead to the same text and dialog.
    case 'BOLBRADESCO':
    case 'Boleto Bancário':
      return (
        <View style={styles.box}>
          <Text style={styles.text}>
            O boleto bancário será exibido após o próximo passo, que é a confirmação do pedido.
          </Text>
          {more}
          <ModalBoleto isOpen={isOpen} handleClose={setIsOpen} />
        </View>
      );
    case 'AmeDigital':
      return (
        <View style={styles.box}>
          {more}
          <ModalAme isOpen={isOpen} handleClose={setIsOpen} />
        </View>
      );
    // These options have nothing to fill in or explain here, so the space below them stays empty.
    case 'MercadoPagoPro':
    case 'Mercado Pago':
      return null;
    // A missing or unlisted name is treated as a card.
    default:
      return card;
  }
}

const styles = StyleSheet.create({
  box: { alignItems: 'flex-start', paddingHorizontal: 12, paddingBottom: 12 },
  text: {
    color: colors.cartPayment.paymentInformation.text,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
  },
  link: {
    paddingVertical: 10,
    color: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.text,
    textDecorationLine: 'underline',
  },
});
