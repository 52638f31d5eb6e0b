/**
 * Keeps the sign-up's Portuguese error texts and its log tag together, with separate texts for a
 * CPF that is invalid, does not fit the birth date, belongs to a minor or is already registered.
 */
export const INVALID_CPF_MESSAGE = 'CPF inválido.';
export const CPF_BIRTH_DATE_MISMATCH_MESSAGE = 'CPF inválido ou data de nascimento incorreta';
export const UNDERAGE_MESSAGE =
  'CPF identificado como menor de idade. Peça a um responsável legal para criar a conta com um CPF válido';
export const REGISTERED_CPF_MESSAGE = 'CPF já cadastrado';
export const SERPRO_UNAVAILABLE_MESSAGE =
  'Não foi possível validar seus dados no momento. Tente novamente mais tarde.';
export const BLOCKED_EMAIL_MESSAGE = 'Este e-mail não pode ser cadastrado.';
export const CODE_NOT_SENT_MESSAGE = 'Erro ao enviar código. Tente novamente.';

/** The tag of the sign-up's records in the remote log. */
export const SIGN_UP_LOG_TAG = 'Cadastro Usuário APP';
