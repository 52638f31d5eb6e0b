import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { handleRequestError } from '@/components/Shared/messages';
import { addInList, removeFromList, useIsWished } from '@/contexts/WishList/WishListProvider';
import { SHORT_DURATION, showSnackbar } from '@/platform/snackbar';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useSubmit } from '@/stores/useSubmit';
import { colors } from '@/theme/colors';

interface Props {
  product: CatalogProduct;
  /** Uses the colours for a dark background. */
  isDark?: boolean;
  /** The size of the heart icon. */
  size?: number;
}

/** The heart button that adds a product to the wishlist or removes it. */
export function NewWishButton({ product, isDark = false, size = 26 }: Props) {
  const { productId, productName, categoriesIds } = product;
  const isWished = useIsWished(productId);
  const color = isDark ? colors.aiSuggestions.dark.icons.favorite : colors.primaryColor;

  const { submit: toggle } = useSubmit(async () => {
    try {
      if (isWished) await removeFromList(productId);
      else await addInList({ data: productName, id: productId, categoriesIds });
      const text = isWished ? 'Removido da lista de desejo' : 'Adicionado item a lista de desejo';
      showSnackbar({ text, duration: SHORT_DURATION });
    } catch {
      handleRequestError(
        'Ocorreu um erro ao salvar na lista de desejos. Por favor, tente novamente.',
      );
    }
  });

  return (
    <Pressable
      role="button"
      aria-label={isWished ? `Remover ${productName} dos favoritos` : `Favoritar ${productName}`}
      style={styles.touch}
      onPress={() => toggle()}
    >
      <View style={[styles.button, !isDark && styles.light]}>
        <Icon
          set="community"
          name={isWished ? 'heart' : 'heart-outline'}
          size={size}
          color={color}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Extends the touch area by 12 points on every side.
  touch: { margin: -12, padding: 12 },
  button: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  light: { borderRadius: 12, backgroundColor: colors.white },
});
