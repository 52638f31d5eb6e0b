import type { ProductQuestion } from '@/services/reviews/questions';
import { stripTags } from '@/utils/html';
import { object, string } from '@/utils/schema';

/** The first answer without its tags. */
export const firstAnswerText = ({ Answers }: ProductQuestion): string =>
  stripTags(String(Answers?.[0]?.Answer ?? ''));

// `defined` instead of `required`: an empty text gets the message of the minimum length.
export const questionSchema = object({
  email: string().email('O E-mail deve ser válido').required('E-mail é obrigatório.'),
  name: string()
    .min(2, 'Nome deve ter mais de 2 caracteres')
    .max(25, 'Nome deve ter menos de 25 caracteres')
    .defined('Nome é obrigatório.'),
  question: string()
    .min(10, 'Pergunta deve ter mais de 10 caracteres')
    .max(200, 'Pergunta deve ter menos de 200 caracteres')
    .defined('Pergunta é obrigatório'),
});
