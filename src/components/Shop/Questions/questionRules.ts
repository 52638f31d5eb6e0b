import type { ProductQuestion } from '@/services/reviews/questions';
import { object, string } from '@/utils/schema';

/** The first answer without its tags. Character entities stay as they are. */
export const firstAnswerText = ({ Answers }: ProductQuestion): string =>
  String(Answers?.[0]?.Answer ?? '').replace(/<[^>]*>?/g, '');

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
