import { FormProvider } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { ProfileField } from '../shared/ProfileField';
import { ProfileScroll, SectionTitle } from '../shared/ProfileLayout';
import type { AddressValues } from './addressForm';
import { type AddressFormProps, useAddressForm } from './useAddressForm';
import { SensitiveView } from '@/analytics/sessionRecording';
import { NorvButton } from '@/components/Shared/NorvButton';
import type { ScreenProps } from '@/navigation/params';

const Field = ProfileField<AddressValues>;

export const UserAddAdresses = ({ navigation, route }: ScreenProps<'user-add-adresses'>) => (
  <UserAddressForm navigation={navigation} isCart={route.params?.isCart} />
);

export const UserEditAdress = ({ navigation, route }: ScreenProps<'user-edit-adresses'>) => (
  <UserAddressForm navigation={navigation} ad={route.params.ad} isCart={route.params.isCart} />
);

function UserAddressForm(props: AddressFormProps) {
  const { form, handleSearchCep, isSearching, save, isSaving } = useAddressForm(props);
  const hasErrors = Object.keys(form.formState.errors).length > 0;

  return (
    <ProfileScroll>
      <SectionTitle title="Endereços" />
      <FormProvider {...form}>
        <SensitiveView style={styles.fields}>
          <Field name="addressName" label="Nome do Endereço*" next="receiverName" />
          <Field name="receiverName" label="Destinatário*" />
          <View style={styles.row}>
            <View style={styles.wide}>
              <Field
                name="zipCode"
                label="CEP*"
                keyboardType="numeric"
                mask="99999999"
                onBlur={handleSearchCep}
              />
            </View>
            <NorvButton
              variant="inline"
              height={52}
              disabled={isSearching}
              onPress={handleSearchCep}
              style={styles.confirm}
            >
              {isSearching ? 'Buscando' : 'Confirmar'}
            </NorvButton>
          </View>
          <Field name="street" label="Endereço*" next="number" />
          <View style={styles.row}>
            <View style={styles.narrow}>
              <Field name="number" label="Número*" keyboardType="numeric" next="complement" />
            </View>
            <View style={styles.wide}>
              <Field name="complement" label="Complemento" next="reference" />
            </View>
          </View>
          <Field name="reference" label="Referência" next="neighborhood" />
          <Field name="neighborhood" label="Bairro*" next="state" />
          <View style={styles.row}>
            <View style={styles.narrow}>
              <Field
                name="state"
                label="Estado*"
                maxLength={2}
                autoCapitalize="characters"
                uppercase
                next="city"
              />
            </View>
            <View style={styles.wide}>
              <Field name="city" label="Cidade*" onSubmitEditing={save} />
            </View>
          </View>
        </SensitiveView>
      </FormProvider>
      <NorvButton variant="action" disabled={isSaving || hasErrors} onPress={save}>
        {isSaving ? 'Salvando Endereço' : 'Salvar Endereço'}
      </NorvButton>
    </ProfileScroll>
  );
}

const styles = StyleSheet.create({
  fields: { marginTop: 12, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  narrow: { flex: 1 },
  wide: { flex: 2 },
  confirm: { minWidth: 104, marginTop: 16 },
});
