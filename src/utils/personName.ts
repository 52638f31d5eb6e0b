import { string } from './schema';

/** Letters and spaces. The gaps in the accented ranges are the signs "×" and "÷". */
const NAME = /^[a-zA-Zà-öø-úÀ-ÖØ-Ú\s]*$/;

/** The form rule of a first or last name. */
export const personName = (requiredMessage: string) =>
  string().trim().required(requiredMessage).matches(NAME, 'Caracteres Inválidos.');
