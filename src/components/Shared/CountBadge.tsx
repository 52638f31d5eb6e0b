import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  count: number;
  /** Positions the badge on its icon. */
  style: StyleProp<ViewStyle>;
  testID?: string;
}

/** A count on an icon's corner, hidden for 0. The surrounding control's label must include it. */
export function CountBadge({ count, style, testID }: Props) {
  if (count <= 0) return null;
  return (
    <View testID={testID} style={[styles.pill, style]}>
      <Text size={fontSizes.fixed.mini} color={colors.white} style={styles.count}>
        {count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    zIndex: 1,
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 15,
    backgroundColor: colors.tango,
  },
  count: { lineHeight: 14 },
});
