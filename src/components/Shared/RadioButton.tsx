import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Only the mark: the caller wraps it in a control with the role "radio". */
export function RadioButton({ selected, style }: Props) {
  return <View style={[styles.ring, style]}>{selected && <View style={styles.dot} />}</View>;
}

const styles = StyleSheet.create({
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 8,
    borderWidth: 2,
    borderColor: '#000',
    borderRadius: 12,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: '#000' },
});
