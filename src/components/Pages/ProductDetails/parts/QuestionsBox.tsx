/*
 * Shows the title, a short preview of the product's questions and the form for asking a new one.
 * The form does not depend on the request, so it can be used while the preview is still loading.
 */
import { StyleSheet, View } from 'react-native';
import { AskQuestionForm } from '@/components/Shop/Questions/AskQuestionForm';
import { QuestionCard, QuestionsTitle } from '@/components/Shop/Questions/QuestionCard';
import type { CatalogProduct } from '@/services/catalogue/products';
import { getQuestionPage } from '@/services/reviews/questions';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';

const PREVIEW_COUNT = 2;

/** The first questions about the product and the form for a new one. */
export function QuestionsBox({ product }: { product: CatalogProduct }) {
  const { productId } = product;
  // Loads page 1 again when the product id changes. Without data no card is rendered, and a page
  // with a single question gives one card, since slice accepts shorter lists.
  const { data: preview } = useLoad(() => getQuestionPage(productId, 1), [productId]);
  return (
    <View style={styles.box}>
      <QuestionsTitle />
      {preview?.Element.slice(0, PREVIEW_COUNT).map((question, at) => (
        <QuestionCard key={at} isPreview question={question} />
      ))}
      <AskQuestionForm product={product} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 24,
    backgroundColor: colors.questionsAndAnswers.container,
  },
});
