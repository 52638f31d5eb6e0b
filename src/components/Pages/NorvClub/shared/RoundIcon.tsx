/*
 * Centres a glyph in a tinted circle. The radius of 22 is half of the 44 by 44 frame, so changing
 * one means changing the other.
 */
import { StyleSheet, View } from 'react-native';
import { type Glyph, Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

export const RoundIcon = ({ glyph }: { glyph: Glyph }) => (
  <View style={styles.frame}>
    <Icon {...glyph} size={22} color={colors.primaryColorDark} />
  </View>
);

const styles = StyleSheet.create({
  frame: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.lightGreen,
  },
});
