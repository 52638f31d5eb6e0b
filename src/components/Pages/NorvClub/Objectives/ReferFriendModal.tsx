import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogText, DialogTitle, TextButton } from '../shared/ClubDialog';
import { clubStyles } from '../shared/clubStyles';
import { useMemberEmail } from '../shared/useClubLogin';
import { copyText } from '@/components/Shared/copyText';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import { isHttpError } from '@/platform/http';
import { openAddress } from '@/platform/openAddress';
import { type ClubCustomerInfo, referCustomerFriend } from '@/services/club/norvClub';
import { masterDataService } from '@/services/customers/masterData';
import { useCustomerState } from '@/stores/useCustomerState';
import { colors } from '@/theme/colors';
import { clock } from '@/utils/clock';
import { useSubmit } from '@/stores/useSubmit';
import { validateEmail } from '@/utils/validators';

const CLOSE_AFTER_SUCCESS_MS = 1000;

interface Props {
  handleCloseModal(): void;
  customerInfo: ClubCustomerInfo;
}

function linkToWhatsapp(link: string): Promise<void> {
  const message = encodeURIComponent(`[Norv] Ganhe desconto com o meu link: ${link}`);
  return openAddress(`whatsapp://send?text=${message}`).catch(() =>
    handleRequestError('Verifique se o whatsapp está instalado'),
  );
}

export function ReferFriendModal({ handleCloseModal, customerInfo }: Props) {
  const { ReferralURL: link = '' } = customerInfo;
  const [method, setMethod] = useState<'email' | 'link'>();
  const choice = (label: string, icon: GlyphName<'community'>, onPress: () => unknown) => (
    <NorvButton variant="action" uppercase onPress={onPress}>
      <Icon set="community" name={icon} size={20} color={colors.white} />
      {label}
    </NorvButton>
  );

  return (
    <>
      <DialogTitle>Indique um amigo</DialogTitle>
      <DialogText>Seu amigo receberá um cupom de R$&nbsp;50,00</DialogText>
      <View style={[clubStyles.tintedBox, clubStyles.row]}>
        <Icon set="community" name="information-outline" color={colors.primaryColorDark} />
        <Text style={clubStyles.rowText}>
          Indicações de e-mails que já compraram em nossa ziva não serão considerados
        </Text>
      </View>
      {!method && choice('E-mail', 'email-outline', () => setMethod('email'))}
      {!method && link !== '' && (
        <>
          {choice('Link', 'link', () => setMethod('link'))}
          {choice('Whatsapp', 'whatsapp', () => linkToWhatsapp(link))}
        </>
      )}
      {method === 'email' && <ReferByEmail onClose={handleCloseModal} />}
      {method === 'link' && (
        <>
          <Text selectable style={[clubStyles.cardText, styles.link]}>
            {link}
          </Text>
          <NorvButton
            variant="action"
            uppercase
            onPress={() => copyText(link, 'Link copiado com sucesso!')}
          >
            Copiar link
          </NorvButton>
          <TextButton uppercase onPress={handleCloseModal}>
            Fechar
          </TextButton>
        </>
      )}
    </>
  );
}

/** Referrals whose response was lost, as "customer friend". The club may have registered them. */
const unansweredReferrals = new Set<string>();

async function refer(customerEmail: string, friendEmail: string): Promise<void> {
  const referral = `${customerEmail} ${friendEmail}`;
  try {
    await referCustomerFriend({ customerEmail, friendEmail });
  } catch (error) {
    const status = statusOfReferral(error);
    if (status === 'unknown') unansweredReferrals.add(referral);
    if (status !== 400 || !unansweredReferrals.has(referral)) throw error;
    // The club responds in the same way for a friend who is a customer already.
    if (await masterDataService.hasDocumentByEmail(friendEmail)) throw error;
  }
  unansweredReferrals.delete(referral);
}

function ReferByEmail({ onClose }: { onClose(): void }) {
  const customerEmail = useMemberEmail();
  const [text, setText] = useCustomerState('');
  const [isDone, setIsDone] = useState(false);

  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (isDone) return clock.after(CLOSE_AFTER_SUCCESS_MS, () => close());
  }, [isDone]);

  const { submit: referFriend, isSubmitting } = useSubmit(async () => {
    if (isDone) return;
    const friendEmail = text.toLowerCase();
    if (!validateEmail(friendEmail)) return handleRequestError('E-mail inválido');
    try {
      await refer(customerEmail, friendEmail);
      handleRequestSuccess('Amigo indicado com sucesso!');
      setIsDone(true);
    } catch (error) {
      handleRequestError(
        statusOfReferral(error) === 400
          ? 'Esse e-mail já foi cadastrado'
          : 'Ocorreu um erro, tente novamente.',
      );
    }
  });

  return (
    <>
      <NorvInput
        label="E-mail do seu amigo"
        smallMargin
        autoFocus
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        inputValue={text}
        onChange={setText}
        onSubmitEditing={() => void referFriend()}
      />
      <NorvButton
        variant="action"
        uppercase
        accessibilityLabel="Indicar"
        isBusy={isSubmitting}
        onPress={referFriend}
      >
        {!isSubmitting && 'Indicar'}
      </NorvButton>
      <TextButton uppercase onPress={onClose}>
        Cancelar
      </TextButton>
    </>
  );
}

/** Undefined when the token request failed, which says nothing about the friend. */
function statusOfReferral(error: unknown): number | 'unknown' | undefined {
  if (!isHttpError(error) || !error.config?.url?.includes('/referfriend/')) return undefined;
  const status = error.response?.status ?? 500;
  return status >= 500 ? 'unknown' : status;
}

const styles = StyleSheet.create({
  link: { padding: 12, borderWidth: 1, borderColor: colors.inputBorder, borderRadius: 8 },
});
