import { Pressable, StyleSheet, Text, View } from 'react-native';

interface Props {
  text?: string;
  button: string;
  onPress(): void;
}

/** Fills the place of native content that can't be shown, and offers another way. */
export const Fallback = ({ text, button, onPress }: Props) => (
  <View style={styles.place}>
    {text && <Text style={styles.text}>{text}</Text>}
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.button}>
      <Text style={[styles.text, styles.label]}>{button}</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: '#ffffff',
  },
  text: { fontFamily: 'Figtree-Regular', fontSize: 16, textAlign: 'center' },
  button: { padding: 16, borderRadius: 8, backgroundColor: '#434343' },
  label: { color: '#ffffff', fontFamily: 'Figtree-SemiBold' },
});
