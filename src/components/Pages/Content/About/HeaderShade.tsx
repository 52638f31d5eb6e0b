import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Darkens the area under a transparent header, so that its white icons show on light content. */
export function HeaderShade() {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.shade, { height: top + 56 }]} />;
}

const styles = StyleSheet.create({
  shade: {
    position: 'absolute',
    top: 0,
    width: '100%',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
});
