import { useRef } from 'react';
import { Controller } from 'react-hook-form';
import { View } from 'react-native';
import { cleanTyped, CONTACT_FIELDS, fieldError, TAX_NUMBERS } from '../contactRules';
import type { TicketForm } from '../useTicketForm';
import { MessageFormError } from '@/components/Shared/MessageFormError';
import { NorvInput } from '@/components/Shared/NorvInput';

export function ContactFields({
  control,
  businessType,
}: Pick<TicketForm, 'control' | 'businessType'>) {
  const inputs = useRef<({ focus(): void } | null)[]>([]);
  const props = {
    name: { label: 'Nome completo*' },
    document: {
      label: `${TAX_NUMBERS[businessType].name}*`,
      keyboardType: 'number-pad',
      mask: businessType === 'B2C' ? '999.999.999-99' : undefined,
    },
    email: { label: 'Email*', keyboardType: 'email-address', autoCapitalize: 'none' },
    phone: { label: 'Telefone com DDD', keyboardType: 'phone-pad', isFormatted: true },
  } as const;

  return CONTACT_FIELDS.map((name, at) => (
    <Controller
      key={name}
      name={name}
      control={control}
      rules={{ validate: (value) => fieldError(name, value, businessType) || true }}
      render={({ field: { value, onChange }, fieldState: { error } }) => (
        <View>
          <NorvInput
            {...props[name]}
            smallMargin
            inputHeight={52}
            returnKeyType="next"
            parentRef={(input) => void (inputs.current[at] = input)}
            onSubmitEditing={() => inputs.current[at + 1]?.focus()}
            hasError={Boolean(error)}
            inputValue={value}
            onChange={(text) => onChange(cleanTyped(name, text, businessType))}
          />
          {error && <MessageFormError smallMargin>{error.message}</MessageFormError>}
        </View>
      )}
    />
  ));
}
