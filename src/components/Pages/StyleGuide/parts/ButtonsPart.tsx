/*
 * Shows the button components in their variants: outlined, disabled, busy, with an icon, and with
 * a text long enough to wrap. A counter at the top makes presses visible.
 */
import { useState } from 'react';
import { NorvButton } from '@/components/Shared';
import { Button } from '@/components/Shared/Button';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';

export function ButtonsPart() {
  const [presses, setPresses] = useState(0);
  // The same handler goes to every button, including the disabled and busy ones, so the counter
  // tells whether a state lets a press through. It shows the difference between disabled and
  // looksDisabled, which look alike by name but are separate props.
  const onPress = () => setPresses(presses + 1);
  return (
    <>
      <Text>{`Toques: ${presses}`}</Text>
      <NorvButton onPress={onPress} margin={0}>
        Comprar
      </NorvButton>
      <NorvButton onPress={onPress} margin={0} variant="outline">
        Secundário
      </NorvButton>
      <NorvButton onPress={onPress} margin={0} disabled>
        Desativado
      </NorvButton>
      <NorvButton onPress={onPress} margin={0} looksDisabled uppercase={false}>
        Parece desativado
      </NorvButton>
      <NorvButton onPress={onPress} margin={0} isBusy>
        Enviando...
      </NorvButton>
      <NorvButton onPress={onPress} variant="action">
        <Icon set="community" name="reload" size={24} color={colors.white} />
        Com ícone, 48 de altura
      </NorvButton>
      <NorvButton onPress={onPress} margin={0}>
        Um texto comprido que precisa de duas linhas
      </NorvButton>
      <Button Text="Button" onPress={onPress} />
      <Button Text="Button desativado" onPress={onPress} disable />
    </>
  );
}
