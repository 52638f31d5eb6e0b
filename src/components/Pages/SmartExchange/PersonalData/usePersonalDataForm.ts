/*
 * Provides the personal data form and fills in the address when a complete CEP has been typed.
 * Watching `zipCode` drives the lookup, and its result is merged with the current values so that
 * later typing survives. `before` and `lastFound` tie this together: one tells what was typed
 * since, the other stops a lookup already done.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { type Resolver, useWatch } from 'react-hook-form';
import { personalDataSchema, type PersonalDataValues } from './personalDataSchema';
import { type CepAddress, fetchCepData } from '@/services/cep/cep';
import { useForm } from '@/stores/useForm';
import { useKeyed, useLoad } from '@/stores/useLoad';
import { fillUntouched } from '@/utils/fillUntouched';

const resolver = yupResolver(personalDataSchema) as Resolver<PersonalDataValues>;

/**
 * Starts each schema field as an empty string, so the watched `zipCode` has a length from the
 * first render.
 */
const defaultValues = Object.fromEntries(
  Object.keys(personalDataSchema.fields).map((name) => [name, '']),
);

/** The form, whose address is filled in as soon as the CEP is complete. */
export function usePersonalDataForm() {
  const form = useForm<PersonalDataValues>({ defaultValues, resolver, mode: 'onChange' });
  const zipCode = useWatch({ control: form.control, name: 'zipCode' });
  const [lastFound, setLastFound] = useState('');
  // The form as it was when this CEP was typed. A repeated lookup keeps what was typed since.
  const before = useKeyed(() => form.getValues(), [zipCode]);

  function fillAddress({ street, neighborhood, state, city }: CepAddress): void {
    setLastFound(zipCode);
    // Missing parts become empty strings, so that they can clear the former CEP's values.
    const address = {
      street: street ?? '',
      neighborhood: neighborhood ?? '',
      state: state ?? '',
      city: city ?? '',
    };
    // If the street was empty in `before` and is now "Alameda Santos", it stays, while a city
    // empty in both is filled. `reset` also clears the errors on show, and `keepFieldsRef` keeps
    // the registered inputs.
    form.reset(fillUntouched(form.getValues(), before, address), { keepFieldsRef: true });
  }

  // A complete CEP has nine characters with its hyphen: "01310-100" starts a lookup, "01310-10"
  // doesn't.
  const { isLoading } = useLoad(
    zipCode.length > 8 && zipCode !== lastFound && (() => fetchCepData(zipCode)),
    [zipCode],
    {
      onSuccess: fillAddress,
      onError: () => form.setError('zipCode', { message: 'CEP não encontrado' }),
    },
  );

  return { form, isSearchingCep: isLoading };
}
