import { type FieldValues, type Path, useFormContext, useFormState } from 'react-hook-form';
import { focusField, InputForm } from '@/components/Shared/InputForm';
import type { NorvInputProps } from '@/components/Shared/NorvInput';

interface Props<Form extends FieldValues> extends NorvInputProps {
  name: Path<Form>;
  /** The field that the return key moves to. */
  next?: Path<Form>;
  /** Shown as an error while the field breaks no rule. */
  notice?: string;
  hasSpace?: boolean;
}

/** A field of the enclosing `FormProvider`, with its validation message. */
export function ProfileField<Form extends FieldValues>(props: Props<Form>) {
  const { name, next, notice, ...input } = props;
  const { control, getFieldState } = useFormContext<Form>();
  const error = getFieldState(name, useFormState({ control, name })).error?.message ?? notice;
  return (
    <InputForm
      control={control}
      name={name}
      error={error}
      hasError={Boolean(error)}
      inputHeight={52}
      smallMargin
      messageGap={2}
      returnKeyType={next ? 'go' : 'done'}
      {...(next && { submitBehavior: 'submit', onSubmitEditing: () => focusField(control, next) })}
      {...input}
    />
  );
}
