import { useNavigation } from '@react-navigation/native';
import { HeaderButton } from './HeaderButton';
import { Icon } from '@/components/Shared/Icon';
import { type BackTarget, navigateCrossTabBack } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** Goes where the `back` of the screen's route says, else one screen back. */
export function HeaderBack({ route }: { route: { params?: { back?: BackTarget } } }) {
  const navigation = useNavigation<AppNavigation>();
  const back = route.params?.back;
  return (
    <HeaderButton
      label="Voltar"
      onPress={() => (back ? navigateCrossTabBack(navigation, back) : navigation.goBack())}
    >
      <Icon set="feather" name="chevron-left" color={colors.white} />
    </HeaderButton>
  );
}
