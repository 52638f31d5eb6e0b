import { useNavigation } from '@react-navigation/native';
import { HeaderButton } from './HeaderButton';
import { TitleBar } from './TitleBar';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

export function ComparisonHeader({ title }: { title: string }) {
  const navigation = useNavigation();
  const close = (
    <HeaderButton label="Fechar" onPress={() => navigation.goBack()}>
      <Icon set="community" name="close" color={colors.white} />
    </HeaderButton>
  );
  return <TitleBar title={title} right={close} />;
}
