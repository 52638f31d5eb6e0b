/*
 * Shows an activity indicator with a fixed accessibility label, in a box that takes up the free
 * space of its parent.
 */
import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

type Props = Pick<ActivityIndicatorProps, 'color' | 'size'>;

/** A spinner centred in its parent. */
export function Loader({ color = colors.primaryColor, size = 'large' }: Props) {
  return (
    <View style={styles.box}>
      <ActivityIndicator accessibilityLabel="Carregando" color={color} size={size} />
    </View>
  );
}

/**
 * `flex: 1` needs a parent with a height; otherwise there is no space to centre in.
 */
const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
