import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { CorporateModal } from '../PurchaseGates/CorporateModal';
import { GREEN_TEXT } from '../ProductCard/cardColors';
import { PurchaseRestrictionDialog } from '../PurchaseGates/PurchaseRestrictionDialog';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { handleAddProductsInCart } from '@/contexts/Cart/addProducts';
import { useLogin } from '@/contexts/Login/loginSession';
import { usePurchaseRestriction } from '@/contexts/PurchaseRestriction/usePurchaseRestriction';
import type { AppNavigation } from '@/navigation/params';
import { isHttpError } from '@/platform/http';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  isFilled?: boolean;
  isKitLook?: boolean;
}

const FAILED = 'Ocorreu um erro ao adicionar o produto ao carrinho!';

/** A card's "Comprar". Adds the product and opens the cart, or explains why the customer cannot buy. */
export function BuyButton({ product, isFilled, isKitLook }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const userData = useLogin((session) => session.userData);
  const { isPurchaseRestricted, showPurchaseRestriction, ...restriction } =
    usePurchaseRestriction();
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);

  const { submit: buy, isSubmitting: isAdding } = useSubmit(async () => {
    if (isPurchaseRestricted) return showPurchaseRestriction();
    if (userData && userData.isCorporate) return setIsCorporateNoticeOpen(true);
    try {
      await handleAddProductsInCart([product]);
      handleRequestSuccess('Produto adicionado ao carrinho com sucesso!');
      // The customer may have gone elsewhere while the request ran.
      if (navigation.isFocused()) {
        navigation.navigate('Carrinho', { screen: 'carrinho', params: { isKitLook } });
      }
    } catch (error) {
      // The cart's own errors have a message for the customer; the HTTP client's are in English.
      handleRequestError((!isHttpError(error) && (error as Error).message) || FAILED);
    }
  });

  return (
    <>
      <Pressable
        role="button"
        aria-label={`Comprar ${product.productName}`}
        aria-busy={isAdding}
        disabled={isAdding}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        onPress={buy}
      >
        <View
          style={[
            styles.button,
            isFilled && styles.filled,
            isPurchaseRestricted && styles.restricted,
          ]}
        >
          {isAdding ? (
            <ActivityIndicator size="small" color={isFilled ? colors.white : colors.sushi} />
          ) : (
            <Text
              style={[styles.label, (isFilled || isPurchaseRestricted) && styles.labelOnColour]}
            >
              Comprar
            </Text>
          )}
        </View>
      </Pressable>
      {restriction.showUnderageModal && <PurchaseRestrictionDialog {...restriction} />}
      {isCorporateNoticeOpen && (
        <CorporateModal visible onContinue={() => setIsCorporateNoticeOpen(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Extends the touch area above and below the visible button.
  touch: { paddingVertical: 6 },
  pressed: { opacity: 0.7 },
  button: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.primaryColor,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  filled: { backgroundColor: colors.primaryColor },
  restricted: { borderColor: colors.grayText, backgroundColor: colors.grayText },
  label: { color: GREEN_TEXT, fontFamily: fonts.heading, fontSize: fontSizes.fixed.subtitle },
  labelOnColour: { color: colors.white },
});
