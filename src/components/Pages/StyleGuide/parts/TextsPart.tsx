/*
 * Displays the text styles, the two rules and a payment heading as plain samples without state.
 */
import { TextBold } from '@/components/Shared';
import { HeaderPaymentTitle } from '@/components/Shared/HeaderPaymentTitle';
import { HR, HrBorder, Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The nested `Text` elements set just a font family or a colour, and take the other styles from
 * the text around them. The link's empty `onPress` makes it pressable without leading anywhere.
 */
export function TextsPart() {
  return (
    <>
      <Text size={fontSizes.title} family={fonts.light}>
        Leve, tamanho de título
      </Text>
      <Text>
        Texto comum com <Text family={fonts.bold}>uma parte em negrito</Text> e{' '}
        <Text color={colors.greenBadgeColor} onPress={() => {}}>
          um link
        </Text>
        , que herdam o resto.
      </Text>
      <Text family={fonts.semibold}>Seminegrito</Text>
      <TextBold fontSize={fontSizes.subtitle} letterSpacing="1">
        TextBold espaçado
      </TextBold>
      <HrBorder />
      <HR />
      <HeaderPaymentTitle
        icon="note-text-outline"
        size={40}
        color={colors.grayText}
        title="Resumo do pedido"
        hasBottomLine
      >
        <Text>3 itens</Text>
      </HeaderPaymentTitle>
    </>
  );
}
