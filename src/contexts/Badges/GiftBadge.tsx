/*
 * Draws a pill with a fixed text, of which the caller can set only the top and left margins.
 */
import { StyleSheet, View } from 'react-native';
import { TextBold } from '@/components/Shared/TextBold';
import { fontSizes } from '@/theme/sizes';

interface Props {
  marginTop?: number;
  marginLeft?: number;
}

/**
 * `marginTop` falls back with `||`, so 0 gives 10 just as undefined does, while 4 stays 4. A
 * `marginLeft` of 0 is simply its default.
 */
export function GiftBadge({ marginTop, marginLeft = 0 }: Props) {
  return (
    <View style={[styles.pill, { marginTop: marginTop || 10, marginLeft }]}>
      <TextBold textColor="#FFFFFF" style={styles.text}>
        Ganhe um brinde no carrinho
      </TextBold>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 210,
    minHeight: 28,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 10,
    paddingHorizontal: 6,
    backgroundColor: '#6EA5F8',
  },
  // A fixed size, because the pill does not scale with the window.
  text: { fontSize: fontSizes.fixed.text },
});
