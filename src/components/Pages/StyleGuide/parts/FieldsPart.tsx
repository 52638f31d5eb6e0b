/*
 * Shows the text inputs in their variants: masked, locked, read-only, failing, focused, multiline
 * and with a component on the right. The first group is controlled by one `texts` state, which
 * `field` connects to each input by name. `FormExample` keeps its own values in a form store
 * instead, to show required fields and their error texts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewNorvInput, NorvButton, NorvInput } from '@/components/Shared';
import { Icon } from '@/components/Shared/Icon';
import { InputForm } from '@/components/Shared/InputForm';
import { useForm } from '@/stores/useForm';
import { colors } from '@/theme/colors';

/**
 * The keys are the input names that `field` accepts, so a new controlled sample needs an entry
 * here first. `locked` holds bare digits: under the mask 999.999.999-99 its eleven digits read
 * 123.456.789-09.
 */
const START = {
  name: '',
  password: 'Segredo!',
  document: '',
  locked: '12345678909',
  readOnly: 'Só para ler',
  coupon: 'norv10',
  message: 'Uma mensagem com\nduas linhas',
  focused: '',
  equipment: 'Notebook',
};

export function FieldsPart() {
  const [texts, setTexts] = useState(START);
  // Builds the props that tie an input to its text. It is spread last on the inputs below, so
  // these props win over any of the same name written before it.
  const field = (inputName: keyof typeof START) => ({
    inputName,
    inputValue: texts[inputName],
    // Replaces one key and copies the rest from this render's `texts`. The input must hand back
    // the `inputName` it was given, or the text would land under another key.
    setOption: (name: string, text: string) => setTexts({ ...texts, [name]: text }),
  });
  return (
    <View>
      <NorvInput label="Nome completo" hint="Maria da Silva" {...field('name')} />
      <NorvInput label="Senha" isPassword {...field('password')} />
      <NorvInput
        label="CPF*"
        mask="999.999.999-99"
        hint="123.125.584-87"
        keyboardType="numeric"
        {...field('document')}
      />
      <NorvInput label="CPF confirmado" mask="999.999.999-99" locked {...field('locked')} />
      <NorvInput label="Só leitura" editable={false} {...field('readOnly')} />
      <NorvInput label="Com erro" hasError uppercase {...field('coupon')} />
      <NorvInput label="Foco forçado" isFocused hint="dd/mm/aaaa" {...field('focused')} />
      <NorvInput label="Descrição" multiline maxLength={1000} countdown {...field('message')} />
      <NorvInput
        label="Qual é o equipamento?"
        inputHeight={45}
        editable={false}
        whiteBackground
        rightComponent={
          <Icon
            set="material"
            name="keyboard-arrow-right"
            size={26}
            color={colors.greenLime}
            style={styles.arrow}
          />
        }
        {...field('equipment')}
      />
      <FormExample />
      <View style={styles.coupon}>
        <NewNorvInput placeholder="Cupom de desconto" />
      </View>
    </View>
  );
}

/**
 * Both fields start empty and are required, so pressing the button straight away is the way to see
 * the errors. The submit callback does nothing with the values.
 */
function FormExample() {
  const { control, handleSubmit, formState } = useForm({ defaultValues: { email: '', city: '' } });
  // An entry is undefined while its field has no error, so `errors.email && '…'` passes undefined,
  // and the text once there is an error.
  const { errors } = formState;
  return (
    <>
      <InputForm
        control={control}
        name="email"
        label="E-mail*"
        isRequired
        error={errors.email && 'E-mail é obrigatório.'}
      />
      <InputForm
        control={control}
        name="city"
        label="Cidade*"
        inputHeight={45}
        smallMargin
        hasSpace={false}
        isRequired
        hasError={Boolean(errors.city)}
        error={errors.city && 'Cidade é obrigatória.'}
      />
      <NorvButton onPress={handleSubmit(() => {})}>Enviar</NorvButton>
    </>
  );
}

const styles = StyleSheet.create({
  arrow: { alignSelf: 'center', marginRight: 4 },
  coupon: {
    flexDirection: 'row',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: colors.grayBorder,
    borderRadius: 6,
  },
});
