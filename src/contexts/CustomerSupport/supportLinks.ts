// Recognises the links in chat messages that the app opens itself. Test for a new ticket first.

const plain = (text?: string | null) => (text ?? '').trim().toLowerCase();
const containsAny = (text: string, words: string[]) =>
  words.some((word) => plain(text).includes(word));

export const isProtocolCtaLabel = (label?: string | null) =>
  ['abrir protocolo de atendimento', 'abrir protocolo'].includes(plain(label)) ||
  plain(label).includes('novo protocolo');

export const isProtocolCtaUrl = (url: string) =>
  containsAny(url, ['/novo-protocolo', '/nova-solicitacao']);

export const isCustomerServiceCtaLabel = (label?: string | null) => plain(label) === 'fale conosco';

export const isCustomerServiceCtaUrl = (url: string) =>
  containsAny(url, ['fale-conosco', 'faleconosco', 'customer-service']);
