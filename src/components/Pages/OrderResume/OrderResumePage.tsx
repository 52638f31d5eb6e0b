/*
 * Shows how to pay an order that was just placed. The payment type in the route parameters picks
 * the steps: open AME, copy the Pix code, or copy or open the boleto; with another type only the
 * title appears. All order data on the page comes from those parameters, which also go to
 * `usePaymentPoll`. The page uses no result of that hook, so nothing drawn here depends on it
 * directly.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { usePaymentPoll } from './usePaymentPoll';
import { copyText } from '@/components/Shared/copyText';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import { TextBold } from '@/components/Shared/TextBold';
import { buildSettings } from '@/config/environmentConstants';
import type { ScreenProps } from '@/navigation/params';
import { openAddress } from '@/platform/openAddress';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { extractNumbers } from '@/utils/formatters';
import { PAYMENTS_ID } from '@/utils/payments';
import { printError } from '@/utils/printError';

/**
 * The last numbered step of each payment type. The number stays outside the text because it is
 * step 2 for AME and step 3 for Pix and boleto.
 */
const WAIT =
  'Aguarde o e-mail de confirmação da compra ou acesse o aplicativo para ver o andamento do seu pedido.';

/**
 * Ends a failure here by printing it, so the buttons can call this without handling a rejection.
 * The customer sees no message from this code. A missing address is passed on as an empty string.
 */
const open = (url = '') =>
  openAddress(url).catch((error) => printError("Couldn't load page", error));

/** The former page after a checkout: how to pay the order. No flow opens it any more. */
export function OrderResumePage({ route: { params } }: ScreenProps<'OrderResume'>) {
  // The route may come without parameters, and the fallback object then leaves the page with its
  // title and no order number. The two codes default to text because the inputs and `copyText` are
  // given them directly. `URL` is renamed so that it does not hide the global of that name.
  const { orderId, type, code = '', barCode = '', ameURL, URL: boletoUrl } = params ?? {};
  // Gets the parameters as they came, without the fallback above, so it has to accept undefined.
  usePaymentPoll(params);
  // The inputs are read-only and only display the code; the button below each copies the same
  // value. Both boleto types share one branch, which also offers the boleto in the browser.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <Text accessibilityRole="header" style={styles.title}>
        Pedido <TextBold textColor={colors.tango}>{orderId}</TextBold> concluído com sucesso!
      </Text>
      {type === PAYMENTS_ID.ame && (
        <>
          <Text>1 - Abra o aplicativo AME pelo botão abaixo e conclua o pagamento</Text>
          <SmallButton text="Abrir AME" onPress={() => open(ameURL)} />
          <Text>2 - {WAIT}</Text>
          <Text>
            <TextBold textColor={colors.tango}>Atenção: </TextBold>
            Você tem até 5 minutos para concluir o pagamento. Caso não seja concluído a compra, será
            necessário realizar o pedido novamente!
          </Text>
          <ContactLine />
        </>
      )}
      {type === PAYMENTS_ID.pix && (
        <>
          <Text>1 - Copie o código da chave abaixo</Text>
          <NorvInput
            label="Código Pix"
            inputValue={code}
            editable={false}
            multiline
            inputHeight={110}
          />
          <SmallButton
            text="Copiar código"
            onPress={() => copyText(code, 'Código PIX copiado com sucesso!')}
          />
          <Text>
            2 - Entre no seu banco e cole o código. Confira os dados e finalize a transferência via
            PIX
          </Text>
          <Text>3 - {WAIT}</Text>
          <ContactLine />
        </>
      )}
      {(type === PAYMENTS_ID.boleto || type === PAYMENTS_ID.boletoBancario) && (
        <>
          <Text>1 - Copie a linha digitável abaixo</Text>
          <NorvInput
            label="Linha"
            inputValue={barCode}
            editable={false}
            multiline
            inputHeight={90}
          />
          <SmallButton
            text="Copiar linha"
            onPress={() => copyText(barCode, 'Código de barras copiado com sucesso!')}
          />
          <Text>2 - Entre no seu banco e cole o código de barras</Text>
          <Text>3 - {WAIT}</Text>
          <ContactLine />
          <Text style={styles.centered}>Ou acesse o boleto em seu navegador</Text>
          <NorvButton variant="action" onPress={() => open(boletoUrl)}>
            Abrir boleto
          </NorvButton>
        </>
      )}
    </ScrollView>
  );
}

/**
 * `onPress` may return anything because `open` hands back a promise; the result is not used here.
 */
const SmallButton = ({ text, onPress }: { text: string; onPress(): unknown }) => (
  <NorvButton
    variant="compact"
    borderRadius={8}
    font={fontSizes.fixed.text}
    onPress={onPress}
    style={styles.small}
  >
    {text}
  </NorvButton>
);

/**
 * The spaces around "telefone" sit inside a string because JSX drops whitespace next to a line
 * break, and the words would otherwise run together. The call goes through `open`, so a device
 * that cannot dial only causes a printed error.
 */
const ContactLine = () => (
  <Text>
    Em caso de dúvidas, fale conosco via
    <TextBold
      textColor={colors.linkColor}
      onPress={() => open(`tel:${extractNumbers(buildSettings.AFTER_SALES_PHONE)}`)}
    >
      {' telefone '}
    </TextBold>
    ou por <TextBold>solicitação</TextBold>
  </Text>
);

/**
 * `small` is a share of the content's width, so a longer button text does not widen the button.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.white },
  content: { gap: 16, padding: 20 },
  title: { fontSize: fontSizes.heading, textAlign: 'center' },
  centered: { textAlign: 'center' },
  small: { width: '35%' },
});
