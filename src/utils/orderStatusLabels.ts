const LABELS_STATUS = new Map([
  ['order-created', 'Pedido Realizado'],
  ['payment-approved', 'Pagamento Aprovado'],
  ['invoiced', 'Pedido Enviado'],
  ['payment-pending', 'Aguardando Pagamento'],
  ['authorize-fulfillment', 'Pedido Autorizado'],
  ['canceled', 'Pedido Cancelado'],
  ['delivered', 'Pedido Entregue'],
  ['payment-denied', 'Pagamento não aprovado'],
  ['ready-for-handling', 'Preparando Pedido'],
  ['ready-for-invoicing', 'Preparando Pedido'],
]);

const UNKNOWN = 'Status indisponível no momento';

/** Whether the status is one of `ORDER_STATUS_TO_TRANKING`. */
export const isTrackingStatus = (status = '') => LABELS_STATUS.has(status);

export const getLabel = (status = '') => LABELS_STATUS.get(status) ?? UNKNOWN;

/** The label of the status code, else the platform's own text. */
export const getOrderStatusLabel = (status = '', text = '') =>
  LABELS_STATUS.get(status) ?? (text === 'Entregue' ? getLabel('delivered') : text || UNKNOWN);
