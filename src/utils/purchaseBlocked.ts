import type { PurchaseRestriction } from './ageRules';

const UNDERAGE_PURCHASE_BLOCKED_MESSAGE =
  'Menores de idade não podem realizar compras na plataforma.';
const UNVERIFIED_PURCHASE_BLOCKED_MESSAGE = 'Confirme seus dados para continuar comprando.';

/** Replaces the label of a buy button while purchases are blocked. */
export const PURCHASE_BLOCKED_LABEL = 'Compra bloqueada';
export const PURCHASE_BLOCKED_FLOATING_LABEL = 'Compra\nbloqueada';

export const getPurchaseBlockedMessage = (restriction: PurchaseRestriction): string =>
  restriction === 'unverified'
    ? UNVERIFIED_PURCHASE_BLOCKED_MESSAGE
    : UNDERAGE_PURCHASE_BLOCKED_MESSAGE;
