// The texts of the age dialogs, the age verification page and the menu's notice.

export const DIVERGENCE_MODAL_TITLE = 'Precisamos confirmar seus dados';
/**
 * The divergence dialog joins this text and the next one with an empty line between them, so each
 * must read as a paragraph of its own.
 */
export const DIVERGENCE_MODAL_MESSAGE =
  'Identificamos uma divergência entre os dados do seu cadastro e os registros da Receita Federal. Confira seu CPF e sua data de nascimento.';
export const DIVERGENCE_MODAL_PURCHASE_MESSAGE =
  'Para continuar utilizando todas as funcionalidades do aplicativo, é necessário concluir a validação cadastral.';

export const CONFIRM_SUBMIT_TITLE = 'Confira antes de enviar';
export const CONFIRM_SUBMIT_MESSAGE =
  'Depois de confirmados, esses dados não poderão ser alterados pelo app.';

export const ATTEMPTS_EXHAUSTED_TITLE = 'Não conseguimos validar seus dados';
/**
 * The 24 hours are plain text here and in `ACCOUNT_BLOCKED_NOTICE`. Nothing in these texts counts
 * down, so both must change if the waiting time does.
 */
export const ATTEMPTS_EXHAUSTED_MESSAGE =
  'Você atingiu o limite de tentativas. Aguarde 24 horas para validar seus dados novamente.';

/**
 * The `\n` fixes where the title breaks, whatever the width of the dialog.
 */
export const UNDERAGE_NOTICE_TITLE = 'Identificamos que você ainda\né menor de idade';
export const UNDERAGE_NOTICE_MESSAGE =
  'Por isso, você não poderá realizar novas compras. Você ainda poderá acessar seus pedidos anteriores e consultar as informações das suas compras já realizadas.';

export const VALIDATION_MISMATCH_MESSAGE =
  'CPF e data de nascimento não conferem com a Receita Federal. Revise os dois campos.';
export const SERPRO_UNAVAILABLE_NOTICE =
  'Não foi possível concluir a validação dos seus dados neste momento devido a uma indisponibilidade temporária do serviço. Por favor, tente novamente em alguns minutos.';
export const VALIDATION_SUCCESS_MESSAGE =
  'CPF e data de nascimento confirmados com a Receita Federal.';
export const LOCKED_FIELDS_HINT = 'Para alterar esses dados, fale com o atendimento.';
export const INCOMPLETE_CPF_MESSAGE = 'CPF incompleto. Confira os 11 dígitos.';
export const CPF_ALREADY_LINKED_MESSAGE = 'Este CPF já está vinculado a outra conta.';
export const ALREADY_VERIFIED_MESSAGE = 'Seus dados já foram validados.';
export const VALIDATING_ANNOUNCEMENT = 'Validando seus dados';

export const ACCOUNT_PENDING_NOTICE = 'Confirme seus dados para liberar suas compras.';
export const ACCOUNT_BLOCKED_NOTICE = 'Aguarde 24 horas para validar seus dados novamente.';

/**
 * Portuguese changes the verb as well as the noun: 1 gives "Resta 1 tentativa." and 3 gives
 * "Restam 3 tentativas.". A count of 0 takes the plural form too.
 */
export const attemptsRemainingMessage = (count: number): string =>
  count === 1 ? 'Resta 1 tentativa.' : `Restam ${count} tentativas.`;
