import { useNavigation } from '@react-navigation/native';
import { HeaderButton } from './HeaderButton';
import { useBackTarget } from './useBackTarget';
import { Icon } from '@/components/Shared/Icon';
import type { BackTarget } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** Follows the route's `back` parameter, or goes back one screen without it. */
export function HeaderBack({ route }: { route: { params?: { back?: BackTarget } } }) {
  const navigation = useNavigation<AppNavigation>();
  const goBack = useBackTarget(navigation, route.params?.back);
  return (
    <HeaderButton label="Voltar" onPress={goBack}>
      <Icon set="feather" name="chevron-left" color={colors.white} />
    </HeaderButton>
  );
}
