import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function HeaderTextLeft({ children }: { children: string }) {
  return (
    <Text
      accessibilityRole="header"
      aria-level={1}
      color={colors.white}
      family={fonts.bold}
      size={fontSizes.headerTitle}
      style={{ marginLeft: 15 }}
    >
      {children}
    </Text>
  );
}
