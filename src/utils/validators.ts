export const hasUpper = (text: string): boolean => /[A-Z]/.test(text);
export const hasLower = (text: string): boolean => /[a-z]/.test(text);
export const hasNumber = (text: string): boolean => /[0-9]/.test(text);
/** A printable ASCII character, including space, that is neither a letter nor a digit. */
export const hasSpecial = (text: string): boolean => /[ -/:-@[-`{-~]/.test(text);
const hasMinimumLength = (text: string, length: number): boolean => text.length >= length;
const equals = (a: unknown, b: unknown): boolean => a === b;

export const validatePassword = (password: string, confirmation: string): boolean =>
  hasUpper(password) &&
  hasLower(password) &&
  hasSpecial(password) &&
  hasMinimumLength(password, 8) &&
  equals(password, confirmation);

export const validateEmail = (text: string): boolean =>
  /^[a-z0-9._%+-]+@([a-z0-9-]+\.)+[a-z]{2,}$/i.test(text);

/** A first and a last name. */
export const validateName = (text: string): boolean => /\S\s+\S/.test(text);

const digitsOf = (text: string): string => text.replace(/[^0-9]/g, '');

export const validatePhone = (text: string): boolean => digitsOf(text).length >= 10;

export const REGISTRATION_PHONE_PATTERN = /^\(?[0-9]{2}\)?[0-9]{5}-?[0-9]{3,4}$/;

export const validateRegistrationPhone = (text: string): boolean =>
  REGISTRATION_PHONE_PATTERN.test(digitsOf(text));

/** Day, month and year between two equal separators; the year has two digits, or four from 1600. */
export function validateBirthdate(text: string): boolean {
  const parts = /^(\d{1,2})([/.-])(\d{1,2})\2(\d{2}|1[6-9]\d{2}|[2-9]\d{3})$/.exec(text);
  if (!parts) return false;
  const [day, month, year] = [Number(parts[1]), Number(parts[3]), Number(parts[4])];
  const isLeapYear = year % 4 === 0 && (year % 100 !== 0 || (year >= 1600 && year % 400 === 0));
  const daysOfMonth = [31, isLeapYear ? 29 : 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];
  return day >= 1 && day <= (daysOfMonth[month - 1] ?? 0);
}

/** The modulo 11 check digit that both CPF and CNPJ use. */
function checkDigit(digits: string, weights: readonly number[]): number {
  const sum = weights.reduce((total, weight, at) => total + weight * Number(digits[at]), 0);
  return sum % 11 < 2 ? 0 : 11 - (sum % 11);
}

const CPF_WEIGHTS = [11, 10, 9, 8, 7, 6, 5, 4, 3, 2];
const CNPJ_WEIGHTS = [6, 5, 4, 3, 2, 9, 8, 7, 6, 5, 4, 3, 2];

function validateDocument(text: string, weights: readonly number[]): boolean {
  const digits = digitsOf(text);
  if (digits.length !== weights.length + 1 || /^(.)\1*$/.test(digits)) return false;
  const checks = `${checkDigit(digits, weights.slice(1))}${checkDigit(digits, weights)}`;
  return digits.endsWith(checks);
}

export const validateCPF = (text: string): boolean => validateDocument(text, CPF_WEIGHTS);
export const validateCNPJ = (text: string): boolean => validateDocument(text, CNPJ_WEIGHTS);
