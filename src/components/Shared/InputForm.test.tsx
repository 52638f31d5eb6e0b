/*
 * Renders a form with one required field and sends it twice, first empty and then filled in. It
 * covers the whole path from InputForm through react-hook-form's validation to the submit
 * callback.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { InputForm } from './InputForm';
import { NorvButton } from './NorvButton';

function Form({ onSend }: { onSend(values: object): void }) {
  const { control, handleSubmit, formState } = useForm({ defaultValues: { name: '' } });
  return (
    <>
      <InputForm
        control={control}
        name="name"
        label="Nome"
        isRequired
        error={formState.errors.name && 'Nome é obrigatório.'}
      />
      <NorvButton onPress={handleSubmit((values) => onSend(values))}>Enviar</NorvButton>
    </>
  );
}

test('a form is submitted once its required field is filled', async () => {
  const onSend = jest.fn();
  await render(<Form onSend={onSend} />);
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'Enviar' }));

  await send();
  expect(screen.getByRole('alert')).toHaveTextContent('Nome é obrigatório.');
  expect(onSend).not.toHaveBeenCalled();

  await fireEvent.changeText(screen.getByLabelText('Nome'), 'Ana');
  // The message disappears before the second press: after a failed submit, react-hook-form
  // validates again on each change by default.
  expect(screen.queryByRole('alert')).toBeNull();
  await send();
  // The callback gets only the values, because Form drops the event that handleSubmit also passes
  // on.
  expect(onSend).toHaveBeenCalledWith({ name: 'Ana' });
});
