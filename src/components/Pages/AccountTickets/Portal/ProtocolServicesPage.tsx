/*
 * Draws the form that opens a support ticket for an order. The order number and tracking data come
 * from the route, while the typed text, the photos and the sending live in `usePortalTicket`. The
 * page shows that state and passes each change to the hook's setters. After a successful send the
 * hook leaves the screen; the cancel button goes back without sending.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { formatOrderDate } from '../../Orders/orderFacts';
import { cardStyles, Field } from '../../Tickets/parts/cardParts';
import { usePortalTicket } from './usePortalTicket';
import { HeaderPaymentTitle } from '@/components/Shared/HeaderPaymentTitle';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import type { Photo } from '@/platform/photos';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { getLabel } from '@/utils/orderStatusLabels';

export function ProtocolServicesPage({ navigation, route }: ScreenProps<'protocolServices'>) {
  // The route may have no parameters, and destructuring undefined would throw. With the empty
  // object both values are undefined, and the form still opens, without an order number.
  const { orderId, trackingData } = route.params ?? {};
  // The hook puts this order number into the ticket, so the customer sees it but cannot edit it.
  const form = usePortalTicket(orderId);

  // `keyboardShouldPersistTaps` lets a tap on a button work while the keyboard is open, where it
  // would otherwise only close the keyboard. Sending needs both a subject and a description; a
  // photo is optional. While the ticket is being sent the button has no text, so its `aria-label`
  // keeps its name for screen readers. The thumbnail shows the first photo, but the hook sends
  // every photo it holds.
  return (
    <KeyboardAwareScrollView
      bottomOffset={24}
      keyboardShouldPersistTaps="handled"
      style={cardStyles.page}
      contentContainerStyle={styles.content}
    >
      <HeaderPaymentTitle
        icon="cellphone"
        size={40}
        color={colors.blackGray}
        title="Abertura de Protocolo de Atendimento"
        multiline
        hasBottomLine
      />
      <View style={cardStyles.card}>
        <Field label="Pedido" value={orderId} />
      </View>
      <View style={cardStyles.row}>
        <View style={[cardStyles.card, styles.half]}>
          <Field label="Data" value={formatOrderDate(trackingData?.date)} />
        </View>
        <View style={[cardStyles.card, styles.half]}>
          <Field label="Status" value={getLabel(trackingData?.[0]?.State)} />
        </View>
      </View>
      <NorvInput
        smallMargin
        label="Assunto"
        returnKeyType="go"
        inputValue={form.subject}
        onChange={form.setSubject}
      />
      <NorvInput
        smallMargin
        multiline
        countdown
        label="Descrição"
        maxLength={1000}
        returnKeyType="go"
        inputValue={form.description}
        onChange={form.setDescription}
      />
      <SendFile image={form.attachments[0]} exportFile={form.exportFile} />
      <NorvButton
        aria-label="Enviar"
        height={40}
        margin={[8, 0, 0]}
        disabled={!form.subject || !form.description}
        isBusy={form.isSubmitting}
        onPress={form.submit}
        style={styles.button}
      >
        {form.isSubmitting ? null : 'Enviar'}
      </NorvButton>
      <NorvButton
        variant="outline"
        height={40}
        margin={0}
        onPress={() => navigation.goBack()}
        style={styles.button}
      >
        Cancelar
      </NorvButton>
    </KeyboardAwareScrollView>
  );
}

/**
 * The whole box opens the picker, with or without a photo, so pressing the thumbnail is how a
 * photo is exchanged. The label is set only when there is an image, which has no text of its own
 * to be read out; otherwise the prompt inside names the button. The result of `exportFile` is
 * ignored, which works because the hook's version catches its own errors.
 */
const SendFile = ({ image, exportFile }: { image?: Photo; exportFile(): unknown }) => (
  <>
    <Text color={colors.blackGray} family={fonts.bold}>
      Enviar arquivos
    </Text>
    <Pressable
      role="button"
      aria-label={image && 'Trocar a foto'}
      onPress={exportFile}
      style={styles.upload}
    >
      {image ? (
        <Image source={{ uri: image.uri }} style={styles.thumbnail} />
      ) : (
        <Text color={colors.doveGray}>Selecione os arquivos</Text>
      )}
    </Pressable>
  </>
);

/**
 * Buttons are 300 wide, but `maxWidth` narrows them on a smaller screen. The upload box keeps its
 * height of 90 around a thumbnail of 70, so the form does not shift when a photo is chosen.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  half: { flex: 1 },
  button: { alignSelf: 'center', width: 300, maxWidth: '100%' },
  upload: {
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.grayText,
    borderRadius: 8,
  },
  thumbnail: { width: 70, height: 70 },
});
