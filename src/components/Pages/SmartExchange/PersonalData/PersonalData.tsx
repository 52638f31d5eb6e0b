/*
 * Draws the personal data form with the equipment's price, a fixed payment method and the button
 * that sends the order. The fields come from one table and are bound to the form of
 * `usePersonalDataForm`, which also reports when an address lookup is running. A press on the
 * button validates the form first, and only valid values reach the `onSubmit` of the parent, which
 * does the sending and owns `submitting`.
 */
import { StyleSheet, View } from 'react-native';
import { EquipmentLine } from '../shared/EquipmentLine';
import type { PersonalDataValues } from './personalDataSchema';
import { usePersonalDataForm } from './usePersonalDataForm';
import { Button } from '@/components/Shared/Button';
import { focusField, InputForm } from '@/components/Shared/InputForm';
import { Loader } from '@/components/Shared/Loader';
import { NorvInput, type NorvInputProps } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import { keyboard } from '@/platform/keyboard';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';
import { useSubmit } from '@/stores/useSubmit';

/**
 * The order here is both the order on screen and the order in which the keyboard's action key
 * moves the focus. Each name must be a key of the schema, which the type enforces, but a field
 * added to the schema and forgotten here would fail validation without being visible if it is
 * required. The asterisk is only part of the label: what is required is decided by the schema.
 */
const FIELDS: (NorvInputProps & { name: keyof PersonalDataValues })[] = [
  { name: 'name', label: 'Nome*' },
  { name: 'email', label: 'E-mail*', autoCapitalize: 'none' },
  { name: 'document', label: 'CPF*', keyboardType: 'numeric', mask: '999.999.999-99' },
  { name: 'phone', label: 'Telefone*', keyboardType: 'numeric', mask: '(99)99999-9900' },
  { name: 'zipCode', label: 'CEP*', keyboardType: 'numeric', mask: '99000-990' },
  { name: 'street', label: 'Endereço*' },
  { name: 'number', label: 'Número*', keyboardType: 'numeric' },
  { name: 'complement', label: 'Complemento' },
  { name: 'neighborhood', label: 'Bairro*' },
  { name: 'city', label: 'Cidade*' },
  { name: 'state', label: 'UF*' },
  { name: 'serial', label: 'Número de série do produto*' },
];

/**
 * `handleSubmit` awaits the promise of `onSubmit`, so the work run by `useSubmit` covers the
 * sending as well as the validation.
 */
interface Props {
  price: number;
  submitting: boolean;
  onSubmit(values: PersonalDataValues): Promise<void>;
}

export function PersonalData({ price, submitting, onSubmit }: Props) {
  const { form, isSearchingCep } = usePersonalDataForm();
  // React Hook Form tracks which parts of `formState` are read during render. Reading `errors`
  // here is what makes the component render again when they change.
  const { errors } = form.formState;
  // Around the validation too: it waits for the CEP services before `submitting` is set.
  const { submit, isSubmitting } = useSubmit(() => form.handleSubmit(onSubmit)());

  // With "handled", a tap on the button works while the keyboard is open instead of merely closing
  // it. The button is enabled on an untouched form, since no errors exist yet, and the first press
  // brings them up. It then stays disabled until the marked fields are corrected, which `onChange`
  // validation notices while typing.
  return (
    <KeyboardAwareScrollView
      bottomOffset={120}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <EquipmentLine />
      <View style={styles.price}>
        <Text style={styles.bold}>Valor do equipamento:</Text>
        <Text family={fonts.bold} color={colors.darkGreen} size={fontSizes.priceHighlight}>
          {convertPriceForReal(price)}
        </Text>
      </View>
      <SectionTitle>Dados pessoais</SectionTitle>
      {FIELDS.map((field, at) => {
        // Undefined after the last entry. At index 0 it is `email`, so the key moves the focus
        // there. At index 11, `serial`, there is no `FIELDS[12]`, so the key closes the keyboard.
        const next = FIELDS[at + 1]?.name;
        // `submitBehavior="submit"` keeps the input focused when the key is pressed, so the
        // keyboard doesn't close and reopen between two fields. This is also why the last field
        // has to dismiss it explicitly. `errors` has entries for failing fields only, so `in` is
        // enough to mark a field even if its error has no message.
        return (
          <InputForm
            key={field.name}
            {...field}
            control={form.control}
            error={errors[field.name]?.message}
            hasError={field.name in errors}
            inputHeight={45}
            hasSpace={false}
            smallMargin
            messageGap={4}
            returnKeyType={next ? 'go' : 'send'}
            submitBehavior="submit"
            onSubmitEditing={() => (next ? focusField(form.control, next) : keyboard.dismiss())}
            rightComponent={field.name === 'zipCode' && isSearchingCep && cepLoader}
          />
        );
      })}
      <View>
        <SectionTitle>Forma de pagamento</SectionTitle>
        <NorvInput
          inputName="valor"
          inputValue="Voucher"
          accessibilityLabel="Forma de pagamento"
          inputHeight={45}
          editable={false}
          noBorder
        />
      </View>
      <Button
        Text={submitting ? 'Enviando...' : 'Finalizar a venda'}
        // During the lookup the address fields still belong to the former CEP.
        disable={isSubmitting || isSearchingCep || Object.keys(errors).length > 0}
        onPress={() => void submit()}
      />
    </KeyboardAwareScrollView>
  );
}

const SectionTitle = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" size={fontSizes.subtitle} style={[styles.bold, styles.section]}>
    {children}
  </Text>
);

/**
 * The section margin adds to the gap of the content: a section title stands 8 + 16 = 24 below what
 * precedes it.
 */
const styles = StyleSheet.create({
  content: { gap: 8, paddingBottom: 40 },
  price: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bold: { color: colors.grayTitle, fontFamily: fonts.bold },
  section: { marginTop: 16 },
  loader: { width: 40 },
});

/**
 * One shared element, created when the module loads. It must stay below `styles`, which it reads
 * at once, while `PersonalData` above reads it only when rendering.
 */
const cepLoader = (
  <View style={styles.loader}>
    <Loader size="small" />
  </View>
);
