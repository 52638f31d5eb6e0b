import { fireEvent, render, screen } from '@testing-library/react-native';
import { NorvInput } from './index';
import { colors } from '@/theme/colors';

test('setOption receives every change, and onChange is called only without it', async () => {
  const setOption = jest.fn();
  const onChange = jest.fn();
  const field = { label: 'CPF', mask: '999.999.999-99', inputName: 'cpf', onChange };
  await render(<NorvInput {...field} setOption={setOption} />);
  await fireEvent.changeText(screen.getByLabelText('CPF'), '1234');
  expect(setOption).toHaveBeenCalledWith('cpf', '123.4');
  expect(onChange).not.toHaveBeenCalled();

  await screen.rerender(<NorvInput {...field} />);
  await fireEvent.changeText(screen.getByLabelText('CPF'), '12345');
  expect(onChange).toHaveBeenCalledWith('123.45');
});

test.each([
  [{}, { canType: true, fill: colors.white }],
  [{ editable: false }, { canType: false, fill: colors.lightGrayBackground }],
  [
    { editable: false, whiteBackground: true },
    { canType: false, fill: colors.white },
  ],
  [
    { editable: true, locked: true },
    { canType: false, fill: colors.lightGrayBackground },
  ],
  [{ disabled: true }, { canType: false, fill: colors.white }],
])('a field with %j', async (props, { canType, fill }) => {
  await render(<NorvInput label="Nome" {...props} />);
  const field = screen.getByLabelText('Nome');
  expect(field.props.editable !== false).toBe(canType);
  expect(field.parent).toHaveStyle({ backgroundColor: fill });
});

test('the eye button shows a password and hides it again', async () => {
  await render(<NorvInput label="Senha" isPassword inputValue="Segredo!" />);
  const isHidden = () => screen.getByLabelText('Senha').props.secureTextEntry;
  expect(isHidden()).toBe(true);
  await fireEvent.press(screen.getByRole('button', { name: 'Mostrar senha' }));
  expect(isHidden()).toBe(false);
  expect(screen.getByLabelText('Senha')).toHaveProp('autoCorrect', false);
  await fireEvent.press(screen.getByRole('button', { name: 'Ocultar senha' }));
  expect(isHidden()).toBe(true);
});
