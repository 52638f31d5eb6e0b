import type { ChatAttachment } from '@/services/chat/chatEvents';
import { clock } from '@/utils/clock';

export interface ChatMessage {
  id: string;
  type: 'agent' | 'user' | 'system' | 'privacy_notice' | 'options';
  /** Plain text. */
  content: string;
  /** The same text with markup, when the sender used any. */
  htmlContent?: string;
  time?: string;
  /** False leaves the avatar's space empty. */
  showAvatar?: boolean;
  attachments?: ChatAttachment[];
  options?: string[];
  /** An options row with a selection is not shown. */
  selectedOption?: string;
  /** In milliseconds. */
  animationDelay?: number;
  skipEntranceAnimation?: boolean;
}

/** Separate from `CHAT_TEXTS`, which is not part of the first load. */
export const OPENING_TEXTS = {
  welcome: 'Olá, que bom ter você por aqui! Boas-vindas ao canal digital da Norv. 😉',
  optionsPrompt: 'Para direcionarmos melhor o seu atendimento, escolha uma das opções abaixo 🙂',
  optionAfterSale: 'Efetuei uma compra',
  optionPreSale: 'Ainda não comprei',
};

/** The local time as "HH:mm". */
export const currentTime = () => new Date(clock.now()).toTimeString().slice(0, 5);

export function createInitialMessages(): ChatMessage[] {
  const { welcome, optionsPrompt, optionAfterSale, optionPreSale } = OPENING_TEXTS;
  const options = [optionAfterSale, optionPreSale];
  return [
    { id: '1', type: 'agent', content: welcome, showAvatar: false, animationDelay: 0 },
    { id: '2', type: 'privacy_notice', content: '', animationDelay: 140 },
    { id: '3', type: 'agent', content: optionsPrompt, time: currentTime(), animationDelay: 280 },
    { id: '4', type: 'options', content: '', options, animationDelay: 420 },
  ];
}
