import { useReviewPhotos } from './useReviewPhotos';
import { handleRequestError } from '@/components/Shared/messages';
import { useLoginSession } from '@/contexts/Login/loginSession';
import type { KnownProduct } from '@/navigation/params';
import { keyboard } from '@/platform/keyboard';
import { insertReview, type NewReviewBody } from '@/services/reviews/reviewWrites';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useForm } from '@/stores/useForm';
import { clock } from '@/utils/clock';
import { useSubmit } from '@/stores/useSubmit';

export interface ReviewFields {
  rating: number;
  text: string;
  recommendation: string;
  name: string;
}

/** The screen words it differently; the filters find this field by its "recomend". */
const RECOMMENDATION_FIELD = 'Você recomendaria esse produto a um amigo?';

export function useEvaluationForm(product: KnownProduct, onSent: () => void) {
  const { control, getValues } = useForm<ReviewFields>({
    defaultValues: { rating: 1, text: '', recommendation: 'Sim', name: '' },
  });
  const { chosen, handleChoosePhoto, waitForLinks } = useReviewPhotos();

  function checkText(): boolean {
    const hasText = getValues('text').trim() !== '';
    if (!hasText) handleRequestError('Por favor, escreva sua avaliação.');
    return hasText;
  }

  const { submit: onSubmit, isSubmitting } = useSubmit(async () => {
    if (!checkText()) return;
    keyboard.dismiss();
    const isSameCustomer = sameCustomer();
    const links = await waitForLinks();
    // The fields stay editable during the wait, so they are checked and read after it.
    if (!links || !isSameCustomer() || !checkText()) return;
    try {
      if (await insertReview(buildReview(product, getValues(), links))) onSent();
      else handleRequestError('Você já realizou uma avaliação para esse produto!');
    } catch {
      handleRequestError('Ocorreu um erro ao adicionar nova avaliação!');
    }
  });

  const isBusy = isSubmitting || chosen.some(({ status }) => status === 'uploading');
  return { control, chosen, handleChoosePhoto, onSubmit, isBusy };
}

function buildReview(product: KnownProduct, fields: ReviewFields, links: string[]): NewReviewBody {
  const { firstName, email } = useLoginSession.getState().userData || {};
  return {
    Rating: fields.rating,
    ReviewTitle: '',
    Review: fields.text,
    Date: new Date(clock.now()).toISOString(),
    CustomerPhotos: links,
    CustomFields: [{ Name: RECOMMENDATION_FIELD, Values: [fields.recommendation] }],
    User: { YourviewsUserId: 0, Name: fields.name || firstName || 'Cliente', Email: email ?? '' },
    Product: {
      YourviewsProductId: 0,
      ProductId: product.productId,
      Name: product.productName,
      Url: product.link,
      Image: '',
    },
  };
}
