import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useRef, useState } from 'react';
import type { Resolver } from 'react-hook-form';
import { addressRules, type AddressValues, startingValues, withCepAddress } from './addressForm';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { updateAddress } from '@/contexts/Login/addresses';
import type { AppNavigation } from '@/navigation/params';
import { fetchCepData, verifyIfExists } from '@/services/cep/cep';
import type { AddressRecord } from '@/services/customers/masterData';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useForm } from '@/stores/useForm';
import { clock } from '@/utils/clock';
import { extractNumbers } from '@/utils/formatters';
import { useSubmit } from '@/stores/useSubmit';

const resolver = yupResolver(addressRules) as Resolver<AddressValues>;

export interface AddressFormProps {
  navigation: AppNavigation<'user-add-adresses' | 'user-edit-adresses'>;
  /** The address to edit; missing for a new one. */
  ad?: AddressRecord;
  isCart?: boolean;
}

export function useAddressForm({ navigation, ad, isCart }: AddressFormProps) {
  const form = useForm<AddressValues>({ defaultValues: startingValues(ad), resolver });
  const { getValues, reset, setError, clearErrors, trigger } = form;
  const lastFound = useRef('');
  const [searchedCep, setSearchedCep] = useState('');

  useEffect(() => {
    if (!ad) return;
    reset(startingValues(ad));
    lastFound.current = '';
    void trigger('zipCode');
  }, [ad, reset, trigger]);

  async function handleSearchCep(): Promise<void> {
    const before = getValues();
    const cep = before.zipCode;
    if (cep.length < 8 || cep === searchedCep) return;
    // This CEP is known to exist, so a message about it must not keep the save button disabled.
    if (cep === lastFound.current) return clearErrors('zipCode');

    setSearchedCep(cep);
    const found = await fetchCepData(cep).catch(() => undefined);
    setSearchedCep((current) => (current === cep ? '' : current));
    if (getValues('zipCode') !== cep) return;
    if (!found) return setError('zipCode', { message: 'CEP não encontrado.' });
    lastFound.current = cep;
    const values = withCepAddress(getValues(), { before, found, ad });
    reset(values, { keepIsSubmitted: true, keepFieldsRef: true });
  }

  function leave(): void {
    // Also for the cart, so that the finished form does not stay in this tab's stack.
    navigation.popTo('user-adresses');
    if (!isCart) return;
    navigation.navigate('Carrinho', { screen: 'carrinho', params: { updateTime: clock.now() } });
  }

  const { submit, isSubmitting } = useSubmit(async (values: AddressValues) => {
    // The save button can be pressed before a lookup has replaced the former CEP's street and city.
    const filledCep = lastFound.current || extractNumbers(ad?.postalCode);
    if (ad && values.zipCode !== filledCep) return handleSearchCep();
    const isSameCustomer = sameCustomer();
    if (!(await verifyIfExists(values.zipCode))) {
      return setError('zipCode', { message: 'CEP inválido ou inexistente.' });
    }
    if (!isSameCustomer()) return;
    try {
      await updateAddress({ ...values, postalCode: values.zipCode, country: 'BRA' });
    } catch {
      return handleRequestError(
        'Não foi possível cadastrar o endereço! Tente novamente mais tarde.',
      );
    }
    lastFound.current = '';
    if (!ad) reset(startingValues());
    if (navigation.isFocused()) leave();
    handleRequestSuccess('Endereço salvo com sucesso.');
  });

  return {
    form,
    handleSearchCep,
    isSearching: searchedCep !== '',
    save: () => form.handleSubmit(submit)(),
    isSaving: isSubmitting,
  };
}
