/*
 * Turns an order's status into the title and description of a notification. The status code, and
 * then the label if the code matches nothing, is normalised and tested against the patterns of
 * `KINDS` from top to bottom. The first match supplies the texts, and the order's reference
 * replaces the `<order>` placeholder. Without a match the result is null, so callers must handle
 * an order that has no copy.
 */
import { normalizeStatusKey } from './protocolNotifications';

/**
 * Spread into two kinds, so a newly created order and one with a pending payment show the same
 * words.
 */
const waitingPayment = {
  title: 'Aguardando a confirmação do pagamento',
  text: 'Recebemos seu pedido <order> 🎉 Assim que o pagamento for confirmado, iniciaremos a preparação da sua compra.',
};

/** The first kind whose pattern matches the normalised status wins. */
const KINDS = [
  {
    pattern: /expirado|prazo de pagamento/,
    title: 'Prazo de pagamento encerrado',
    text: 'Não identificamos o pagamento dentro do prazo e o pedido <order> foi cancelado automaticamente. Você pode fazer uma nova compra quando quiser. 😊',
  },
  {
    pattern: /recusado|nao aprovado|payment-denied/,
    title: 'Não foi possível aprovar o pagamento',
    text: 'Seu pagamento do pedido <order> não foi aprovado. Verifique os dados informados ou tente outra forma de pagamento para concluir sua compra.',
  },
  {
    pattern: /problema na entrega|imprevisto/,
    title: 'Estamos acompanhando sua entrega',
    text: 'Identificamos um imprevisto durante a entrega do pedido <order>. Nossa equipe já está verificando a situação para que seu pedido chegue o mais rápido possível.',
  },
  {
    pattern: /saiu para entrega/,
    title: 'Saiu para entrega.',
    text: 'Seu pedido <order> saiu para entrega e deve chegar em breve. Fique atento! 😊',
  },
  {
    pattern: /entregue|^delivered$/,
    title: 'Pedido entregue com sucesso',
    text: 'Seu pedido <order> foi entregue! 🎉 Esperamos que você aproveite sua compra. Obrigado por escolher nossa ziva. 💛',
  },
  {
    pattern: /cancelado|^canceled$/,
    title: 'Pedido cancelado',
    text: 'Seu pedido <order> foi cancelado. Se precisar de ajuda ou tiver alguma dúvida, nossa equipe está à disposição.',
  },
  { pattern: /aguardando pagamento|confirmacao do pagamento|^payment-pending$/, ...waitingPayment },
  {
    pattern: /pagamento (aprovado|confirmado)|^payment-approved$/,
    title: 'Pagamento confirmado!',
    text: 'Ótima notícia! ✅ Seu pagamento foi aprovado e já estamos preparando seu pedido <order>.',
  },
  {
    pattern: /separacao|preparando|^ready-for-(handling|invoicing)$/,
    title: 'Estamos preparando seu pedido',
    text: 'Os produtos do seu pedido <order> estão sendo separados com todo cuidado. Em breve, seu pedido seguirá para entrega. 📦',
  },
  {
    pattern: /enviado|a caminho|^invoiced$/,
    title: 'Seu pedido está a caminho!',
    text: 'Seu pedido <order> foi enviado com sucesso 🚚. Você pode acompanhar a entrega pelo código de rastreamento.',
  },
  { pattern: /pedido realizado|^order-created$/, ...waitingPayment },
];

function kindOf(text?: string) {
  const key = normalizeStatusKey(text);
  // Order matters: a text with both "prazo de pagamento" and "cancelado" gets the expired-payment
  // copy, because that kind stands before the cancelled one. The patterns have no `g` flag, so
  // `test` keeps no position between calls.
  return KINDS.find(({ pattern }) => pattern.test(key));
}

/** The texts for an order's status code or, when that is unknown, its label. */
export function getOrderNotificationCopy(status?: string, label?: string, orderId = '') {
  // The label is read only when the code matches no kind; a code that matches wins even if the
  // label says otherwise.
  const kind = kindOf(status) ?? kindOf(label);
  if (!kind) return null;
  // "123" becomes "#123" and "#123" stays as it is. An empty id stays empty, which avoids a lone
  // "#".
  const reference = !orderId || orderId.startsWith('#') ? orderId : `#${orderId}`;
  // A function as the replacement inserts the reference literally; in a plain string, sequences
  // such as "$&" would be expanded. Only the first placeholder is replaced, so each text may hold
  // just one.
  return { title: kind.title, description: kind.text.replace('<order>', () => reference) };
}
