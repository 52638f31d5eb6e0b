/*
 * Builds the lower part of the product page as one column: link rows, the kit, reviews, questions
 * and the overview media. The larger sections sit in their own ProductBlock, so one that fails
 * disappears without taking the column with it. Link rows and reviews open other screens and hand
 * them the product already loaded. The questions box is a separate module fetched after mounting,
 * and the other sections don't wait for it.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type RefObject } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { KitSelectionHandle } from '../kitSelection';
import type { RatingStars } from '../useRatingStars';
import { KitLook } from './KitLook';
import { OverviewMedia } from './OverviewMedia';
import { ProductBlock } from './ProductBlock';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { ShowReviews } from '@/components/Shop/Reviews/Summary/ShowReviews';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import type { KitLookItem } from '@/services/catalogue/kits';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { printError } from '@/utils/printError';

/**
 * The parent creates kitSelectionRef and gives the same ref to the buy box, so the choices made in
 * KitLook can be read there. Replacing it with a new ref here would cut that connection.
 */
interface Props extends RatingStars {
  productInfo: CatalogProduct;
  isKitLook: boolean;
  kitLookData: readonly KitLookItem[];
  kitSelectionRef: RefObject<KitSelectionHandle>;
}

/** The lower sections: links to the product's other pages, the kit, reviews, questions and media. */
export const ProductResumeItems = memo(function ProductResumeItems(props: Props) {
  // The first two link rows depend on the key being present in the record, not on its value, so an
  // empty field still gets its row. The kit needs both isKitLook and an available offer.
  const { productInfo, isKitLook, kitLookData, kitSelectionRef, rating, totalRatings } = props;
  const navigation = useNavigation<AppNavigation<'ProductDetailsPage'>>();
  // Shared by the links and reviews, so the screens they open receive the whole record. The
  // reviews add the chosen tag and switch newRatingEnabled off; the question list adds the product
  // id.
  const params = { product: productInfo };
  const { productId } = productInfo;
  // Imported here so that the form libraries don't delay the top of the page.
  const { data: questions } = useLoad(() => import('./QuestionsBox'), [], {
    onError: (error) => printError('Could not load the questions box:', error),
  });
  // The loaded data is the module itself, which is why the box is rendered as
  // questions.QuestionsBox. The empty dependency list ties the import to mounting, not to the
  // product. If it fails, the error is printed and the box stays out, while the link to all
  // questions below still works.
  return (
    <View style={styles.column}>
      {'Ficha técnica' in productInfo && (
        <LinkRow onPress={() => pushOnce(navigation, 'TechSheet', params)}>Ficha técnica</LinkRow>
      )}
      {'SOBRE O PRODUTO' in productInfo && (
        <LinkRow onPress={() => pushOnce(navigation, 'ProductDetailedDescription', params)}>
          Saiba mais sobre esse produto
        </LinkRow>
      )}
      {/* The kit is sold together with the product. */}
      {isKitLook && offerOf(productInfo).IsAvailable && (
        <View style={styles.section}>
          <Title>Personalize o seu Kit</Title>
          <ProductBlock name="Kit" product={productInfo}>
            <KitLook
              productInfo={productInfo}
              kitLookData={kitLookData}
              selectionRef={kitSelectionRef}
            />
          </ProductBlock>
        </View>
      )}
      <ProductBlock name="Reviews" product={productInfo}>
        <ShowReviews
          product={productInfo}
          rating={rating}
          totalRatings={totalRatings}
          onPress={(selectedTagIndex) =>
            navigation.navigate('ProductEvaluation', {
              ...params,
              newRatingEnabled: false,
              selectedTagIndex,
            })
          }
        />
      </ProductBlock>
      {questions && (
        <ProductBlock name="Questions" product={productInfo}>
          <questions.QuestionsBox product={productInfo} />
        </ProductBlock>
      )}
      <LinkRow
        onPress={() => navigation.navigate('ProductQuestionsShow', { ...params, productId })}
      >
        Ver todas as perguntas
      </LinkRow>
      <ProductBlock name="Overview" product={productInfo}>
        <OverviewMedia product={productInfo} />
      </ProductBlock>
    </View>
  );
});

/**
 * A heading for screen readers too, through the header role, so they can jump to the section.
 */
const Title = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" size={fontSizes.priceHighlight} family={fonts.bold}>
    {children}
  </Text>
);

/**
 * Until the row is touched, the second style is false, which a style array ignores. The height is
 * a minimum, so the row can grow with a larger font.
 */
const LinkRow = ({ children, onPress }: { children: string; onPress(): void }) => (
  <Pressable
    accessibilityRole="link"
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <Text size={fontSizes.subtitle} family={fonts.semibold} color={GREEN_TEXT}>
      {children}
    </Text>
    <Icon set="feather" name="chevron-right" color={colors.primaryColor} />
  </Pressable>
);

/**
 * The column draws the top line, and the link rows and the kit section draw only a bottom one.
 * Leaving one of them out therefore leaves no double line.
 */
const styles = StyleSheet.create({
  column: { borderTopWidth: 1, borderColor: colors.grayLightBorder },
  link: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  pressed: { opacity: 0.7 },
  section: {
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 24,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
});
