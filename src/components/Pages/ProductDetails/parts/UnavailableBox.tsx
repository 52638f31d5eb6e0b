import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { handleRequestError } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** Replaces the buy box while the product is unavailable. */
export function UnavailableBox({ skuId }: { skuId?: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const [wasOpened, setWasOpened] = useState(false);
  // Loaded on demand: it is rarely opened and imports the form libraries.
  const { data: modal } = useLoad(wasOpened && (() => import('./ModalProductUnavailable')), [], {
    onError() {
      setIsOpen(false);
      setWasOpened(false);
      handleRequestError();
    },
  });
  return (
    <View style={styles.box}>
      <Text size={fontSizes.subtitle} color={colors.subtitle} style={styles.text}>
        Produto <Text family={fonts.bold}>indisponível</Text> no momento
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={() => {
          setWasOpened(true);
          setIsOpen(true);
        }}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text size={fontSizes.fixed.sectionTitle} family={fonts.semibold} color={colors.tango}>
          AVISE-ME
        </Text>
      </Pressable>
      {modal && skuId && (
        <modal.ModalProductUnavailable
          key={skuId}
          productId={skuId}
          isOpen={isOpen}
          setIsOpen={setIsOpen}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 20, marginTop: 26, paddingHorizontal: 20 },
  text: { textAlign: 'center' },
  button: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 40,
    borderColor: colors.orange,
  },
  pressed: { opacity: 0.7 },
});
