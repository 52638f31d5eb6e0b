import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cardStyles } from '../../parts/cardParts';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title: string;
  /** The word of the title that is written in bold. */
  bold?: string;
  children: ReactNode;
}

/** A bordered box with a title. */
export function Box({ title, bold = title, children }: Props) {
  const [before, after] = title.split(bold);
  return (
    <View style={cardStyles.card}>
      <Text accessibilityRole="header" color={colors.grayTitle} size={fontSizes.fixed.heading}>
        {before}
        <Text family={fonts.bold}>{bold}</Text>
        {after}
      </Text>
      {children}
    </View>
  );
}
