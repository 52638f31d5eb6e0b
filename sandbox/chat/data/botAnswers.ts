/**
 * Scripts the after-sale bot as a table of fixed answers. Each answer carries the step that the
 * client echoes with its next button, so the step and the button together form the next key. From
 * the menu at step 1, a topic leads to step 2, where "Sim" says goodbye and "Não" offers a
 * protocol at step -4.
 */
interface BotAnswer {
  message: string | string[];
  step: number;
  buttons: string[] | null;
  tag?: string;
}

/**
 * Serves as both button text and key, so the two must stay identical.
 */
const NEW_TICKET = 'Abrir protocolo de atendimento';

const menu = (...message: string[]): BotAnswer => ({
  message,
  step: 1,
  buttons: ['Acompanhar pedido', 'Troca ou devolução', NEW_TICKET, 'Fale conosco'],
});
const topic = (...message: string[]): BotAnswer => ({
  message: [...message, 'Consegui ajudar?'],
  step: 2,
  buttons: ['Sim', 'Não'],
});
/**
 * Step 0 lets a later "Sim" reopen the menu through '0 Sim'.
 */
const goodbye: BotAnswer = {
  message: 'A Norv agradece o seu contato.',
  tag: 'encerramento',
  step: 0,
  buttons: null,
};
const ticket: BotAnswer = {
  message: ['Certo! Vou levar você ao formulário do <strong>novo protocolo</strong>.'],
  step: 5,
  buttons: [],
};

/** By "step button", or by the button alone where it means the same in every step. */
export const BOT_ANSWERS: Record<string, BotAnswer> = {
  '0 Sim': menu(
    'Obrigado por comprar com a <strong>Norv</strong>!',
    'Sobre o que você quer falar?',
  ),
  '1 Acompanhar pedido': topic(
    'Você acompanha cada etapa da entrega em <strong>Mais</strong>, na opção Meus pedidos.',
  ),
  '1 Troca ou devolução': topic(
    'Você pode desistir da compra em até <strong>7 dias</strong> após o recebimento.',
    'Para pedir a troca ou a devolução, use <a href="{origin}/portal-web/novo-protocolo">este formulário</a>.',
  ),
  '2 Sim': goodbye,
  '2 Não': { message: 'Que pena! Quer abrir um protocolo?', step: -4, buttons: ['Sim', 'Não'] },
  '-4 Sim': ticket,
  '-4 Não': goodbye,
  [NEW_TICKET]: ticket,
  'Fale conosco': menu('Estes são os nossos canais. Posso ajudar em algo mais?'),
};
