import { useNavigation } from '@react-navigation/native';
import { HeaderButton } from './HeaderButton';
import { TitleBar } from './TitleBar';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

interface Props {
  title: string;
  /** Replaces the default of going back one screen. */
  onBack?: () => void;
  showBack?: boolean;
}

export function SupportHeader({ title, onBack, showBack = true }: Props) {
  const navigation = useNavigation();
  const back = showBack && (
    <HeaderButton label="Voltar" onPress={onBack ?? (() => navigation.goBack())}>
      <Icon set="feather" name="chevron-left" color={colors.white} />
    </HeaderButton>
  );
  return <TitleBar title={title} left={back} />;
}
