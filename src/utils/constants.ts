/** The link types of content blocks. */
export const BANNER_TYPES = {
  EXTERNAL_LINK: 'external_link',
  CATEGORY: 'category',
  PRODUCT: 'product',
  COLLECTION: 'collection',
  BRAND_CONTENT: 'brand_content',
  CONTENT_PAGE: 'content_page',
  FAMILY_PAGE: 'family_page',
  PRODUCT_PAGE: 'product_page',
  NORVCLUB_PAGE: 'norv_club',
  FORM: 'form',
} as const;

/** The statuses that timelines, labels and notifications of an order show. */
const ORDER_STATUS_TO_TRANKING = {
  ORDER_CREATED: 'order-created',
  APPROVED: 'payment-approved',
  INVOICED: 'invoiced',
  PENDING: 'payment-pending',
  AUTHORIZED: 'authorize-fulfillment',
  CANCELED: 'canceled',
  DELIVERED: 'delivered',
  PAYMENT_DENIED: 'payment-denied',
  READY_FOR_HANDLING: 'ready-for-handling',
  READY_FOR_INVOICING: 'ready-for-invoicing',
} as const;

/** Every status that the commerce platform gives an order. */
export const ORDER_STATUS = {
  ...ORDER_STATUS_TO_TRANKING,
  WINDOW_TO_CANCEL: 'window-to-cancel',
  ON_ORDER_COMPLETED: 'on-order-completed',
} as const;

/** The content pages that follow the home's dark theme. */
export const DARK_CONTENT_PAGE_IDS: readonly string[] = ['6aa3322eaa76254cf080e97d'];

export const POLICIES_AND_TERMS_OPTIONS = [
  { name: 'Política de privacidade', referenceLink: 'privacy-policy' },
  { name: 'Regulamento', referenceLink: 'rules' },
  { name: 'Sobre a Norv', referenceLink: 'about-norv' },
  { name: 'Termo de utilização', referenceLink: 'use-terms' },
  { name: 'Troca e devolução', referenceLink: 'exchange-and-return' },
  { name: 'Normas de conduta Norv', referenceLink: 'conduct-code' },
] as const;
