import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Header } from './parts/Header';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { PostLoginBiometricPrompt } from '@/components/Shop/Login/PostLoginBiometricPrompt';
import { AskQuestionForm } from '@/components/Shop/Questions/AskQuestionForm';
import { QuestionCard, QuestionsTitle } from '@/components/Shop/Questions/QuestionCard';
import type { ScreenProps } from '@/navigation/params';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import type { CatalogProduct } from '@/services/catalogue/products';
import { getQuestionPage, type ProductQuestion } from '@/services/reviews/questions';
import { usePages } from '@/stores/usePages';
import { colors } from '@/theme/colors';

export function ProductQuestionsShow({ route, navigation }: ScreenProps<'ProductQuestionsShow'>) {
  const { product, productId, justLoggedIn } = route.params;
  return (
    <>
      <PostLoginBiometricPrompt navigation={navigation} justLoggedIn={justLoggedIn} />
      <ProductQuestionsShowComp product={product} productId={productId} />
    </>
  );
}

/** Questions have no id. One comes twice when a new question has moved it to the next page. */
const keyOf = ({ Date, User, Question }: ProductQuestion) => [Date, User?.Name, Question].join('|');

function ProductQuestionsShowComp({
  product,
  productId,
}: {
  product: CatalogProduct;
  productId: string;
}) {
  const { items, pages, error, isLoading, isLoadingMore, isLast, loadNext } = usePages(
    async (page) => {
      const { Element, Pagination } = await getQuestionPage(productId, page);
      return { items: Element, isLast: page >= (Pagination?.PageCount ?? 0) };
    },
    [productId],
    { keyOf },
  );
  // A retry keeps the page, because a question may already be typed in the form.
  const [hasOpened, setHasOpened] = useState(false);
  if (!isLoading && !hasOpened) setHasOpened(true);
  if (!hasOpened) return <Loader />;
  return (
    <View style={styles.page}>
      <Header product={product} />
      <KeyboardAwareScrollView
        bottomOffset={50}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <QuestionsTitle />
        <AskQuestionForm product={product} />
        {items.map((question) => (
          <QuestionCard key={keyOf(question)} question={question} />
        ))}
        {isLoading ? (
          <Loader />
        ) : error && !pages ? (
          <LoadFailure text="Não foi possível carregar as perguntas." onRetry={loadNext} />
        ) : (
          !isLast && (
            <NorvButton variant="action" isBusy={isLoadingMore} onPress={loadNext}>
              Ver mais perguntas
            </NorvButton>
          )
        )}
      </KeyboardAwareScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.questionsAndAnswers.container },
  content: { gap: 12, padding: 16 },
});
