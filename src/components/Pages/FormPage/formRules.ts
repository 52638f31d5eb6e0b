import { getHomeBannerHeight, getSingleImageHeight } from '@/components/Shop/Blocks/blockHeights';
import type { FormField } from '@/services/content/forms';
import { object, string } from '@/utils/schema';

/** The name of a field's input. react-hook-form and yup would read "a.b" or "a[0]" as a path. */
export const inputName = (key: string) => key.replace(/\W/g, (sign) => `_${sign.charCodeAt(0)}`);

function ruleOf({ field, required }: FormField) {
  if (!required) return string();
  switch (field) {
    case 'email':
      return string().min(1, 'E-mail é obrigatório').email('E-mail inválido');
    case 'phone_number':
      return string().matches(
        /^\(\d{2}\) \d{5}-\d{4}$/,
        'Telefone deve ser um número válido no formato (XX) XXXXX-XXXX',
      );
    case 'name':
      return string().min(3, 'Nome deve ter pelo menos 3 caracteres');
    default:
      return string().min(1, 'Campo é obrigatório');
  }
}

/** The rules follow each field's key, not its type. An optional field has none. */
export const getSchemaFormAnswers = (fields: FormField[]) =>
  object(Object.fromEntries(fields.map((each) => [inputName(each.field), ruleOf(each)])));

/** Removes the characters that the field with this key doesn't accept. */
export function filterAnswer(key: string, text: string): string {
  if (key === 'phone_number') return text.replace(/[^\d()\s-]/g, '');
  return key === 'name' ? text.replace(/[^A-Za-zÀ-ÿ\s]/g, '') : text;
}

/** `pixelHeight` is the natural height of the header image. */
export function headerHeight(width: number, pixelHeight: number): number {
  if (pixelHeight >= 1000) return getHomeBannerHeight(width);
  return getSingleImageHeight(width, pixelHeight < 186 ? 'P' : 'M');
}
