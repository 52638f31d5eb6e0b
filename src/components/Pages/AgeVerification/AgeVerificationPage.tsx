/*
 * Draws the age verification form and connects its controls to useAgeVerificationForm, which holds
 * the state and talks to the back end. The main button first asks for validation, which opens the
 * confirmation dialog; confirming submits, and the outcome comes back as feedback and perhaps
 * another dialog. Once the form is locked, the same button leaves the page. A single `dialog`
 * value decides which dialog is visible, so two are not open at once.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AgeField } from './parts/AgeField';
import { FeedbackMessage } from './parts/FeedbackMessage';
import { useAgeVerificationForm } from './useAgeVerificationForm';
import { useLeaveAgeVerification } from './useLeaveAgeVerification';
import { NorvButton } from '@/components/Shared/NorvButton';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { LOCKED_FIELDS_HINT, VALIDATING_ANNOUNCEMENT } from '@/contexts/AgeVerification/ageTexts';
import { AttemptsExhaustedDialog } from '@/contexts/AgeVerification/dialogs/AttemptsExhaustedDialog';
import { ConfirmSubmitDialog } from '@/contexts/AgeVerification/dialogs/ConfirmSubmitDialog';
import { UnderageNoticeDialog } from '@/contexts/AgeVerification/dialogs/UnderageNoticeDialog';
import { MODAL_HANDOFF_DELAY } from '@/contexts/AgeVerification/useSettledFlag';
import type { ScreenProps } from '@/navigation/params';
import { useOpeningKey } from '@/navigation/useOpeningKey';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';

/** The customer confirms or corrects the CPF and birth date against the federal registry. */
export function AgeVerificationPage(screen: ScreenProps<'ageVerification'>) {
  // A new key remounts the form. Without that, a second opening would keep the earlier input and
  // message, because the form's hook reads the customer's record just once, on mount.
  return <AgeVerificationForm key={useOpeningKey(screen.route.params)} {...screen} />;
}

function AgeVerificationForm(screen: ScreenProps<'ageVerification'>) {
  const form = useAgeVerificationForm();
  const { accountName, feedback, dialog, isLocked, isSubmitting, closeDialog } = form;
  // While a request runs, the back arrow and the back key are disabled, so the page stays until
  // the outcome is known.
  const leave = useLeaveAgeVerification(screen, isSubmitting);
  // `isLocked` also picks the button's action below. The label and the action have to switch
  // together, or "Continuar" would validate again.
  const label = isLocked ? 'Continuar' : 'Validar dados';
  // Sighted users see the button's text change; this text tells screen reader users the same and
  // is gone when the request ends.
  const announcement = isSubmitting ? VALIDATING_ANNOUNCEMENT : undefined;

  return (
    <View style={styles.page}>
      <ScrollView
        aria-busy={isSubmitting}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {accountName ? (
          <Text size={fontSizes.fixed.subtitle}>
            Conta de <Text family={fonts.semibold}>{accountName}</Text>
          </Text>
        ) : null}
        {feedback && <FeedbackMessage form={form} feedback={feedback} />}
        <View style={styles.fields}>
          <AgeField
            form={form}
            name="document"
            label="CPF"
            mask="999.999.999-99"
            hint="000.000.000-00"
          />
          <AgeField
            form={form}
            name="birthDate"
            label="Data de nascimento"
            mask="99/99/9999"
            hint="DD/MM/AAAA"
          />
          {isLocked && <Text style={styles.hint}>{LOCKED_FIELDS_HINT}</Text>}
        </View>
      </ScrollView>

      <ReadAloud text={announcement} style={styles.screenReaderOnly}>
        {announcement && <Text>{announcement}</Text>}
      </ReadAloud>
      <NorvButton
        variant="action"
        margin={[16, 24]}
        isBusy={isSubmitting}
        disabled={form.isBlocked}
        onPress={isLocked ? leave : form.requestValidation}
      >
        {isSubmitting ? 'Validando…' : label}
      </NorvButton>

      <ConfirmSubmitDialog
        visible={dialog === 'confirm'}
        document={form.document}
        birthDate={form.birthDate}
        onConfirm={form.submit}
        onReview={() => {
          // Closing comes first, and the focus follows after the delay.
          closeDialog();
          // The dialog holds the focus until it is gone.
          clock.after(MODAL_HANDOFF_DELAY, () => form.setFocus('document'));
        }}
      />
      <AttemptsExhaustedDialog visible={dialog === 'exhausted'} onClose={closeDialog} />
      <UnderageNoticeDialog
        visible={dialog === 'underage'}
        onClose={() => {
          // The dialog is closed before navigating, so it doesn't stay open over the page that
          // comes next.
          closeDialog();
          leave();
        }}
      />
    </View>
  );
}

/**
 * `screenReaderOnly` shrinks the announcement to one clipped pixel instead of hiding it, since a
 * hidden element would not be read aloud.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { gap: 16, padding: 24 },
  fields: { gap: 8 },
  hint: { color: colors.blackGray, fontSize: fontSizes.fixed.caption },
  screenReaderOnly: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
