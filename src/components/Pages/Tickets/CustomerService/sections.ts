/*
 * Holds the support sections and their contact channels as plain data, read by both the menu and
 * the detailed list. Addresses and phone numbers come from the build settings, and the texts are
 * written here. Adding a section or a channel to the array is enough for both screens to show it,
 * in the order of the array.
 */
import type { Glyph } from '@/components/Shared/Icon';
import { buildSettings as settings } from '@/config/environmentConstants';

/**
 * One way to get help, shown as a card with a single button.
 */
export interface Channel {
  icon: Glyph;
  title: string;
  /**
   * Optional like `hours`: the card leaves out the line of whichever is missing.
   */
  description?: string;
  hours?: string;
  button: string;
  /** Opened outside the app. The channel without one leads to the customer's tickets. */
  url?: string;
}

/** A phone number that is not broken at the end of a line. */
const onOneLine = (phone: string) => phone.replaceAll(' ', '\u00a0');

/**
 * Shared by the section and a channel in it, so that the menu and the card show the same drawing.
 */
const TOOLS: Glyph = { set: 'feather', name: 'tool' };
const QUESTION: Glyph = { set: 'feather', name: 'help-circle' };
/**
 * Used by both technical channels. The `\n` puts the holiday note on a line of its own.
 */
const TECH_HOURS = 'De segunda à sexta-feira das 08:00 às 22:00\n(Exceto feriados nacionais)';

/**
 * `id` is a React key and also the `section` param of the `CustomerService` route, so it must be
 * unique and stay equal to what callers pass. Phone channels use two settings, one for the number
 * shown in the title and one for the `tel:` address, and these must be changed together.
 */
export const SECTIONS: { id: string; title: string; icon: Glyph; channels: Channel[] }[] = [
  {
    id: 'toBuy',
    title: 'Ajuda para comprar',
    icon: { set: 'community', name: 'cart-outline' },
    channels: [
      {
        icon: { set: 'community', name: 'whatsapp' },
        title: 'WhatsApp',
        description: 'Converse com nossos atendentes pelo canal oficial da Norv no WhatsApp.',
        hours: 'Disponível todos os dias das 08:00 às 22:00.',
        button: 'Iniciar conversa',
        url: settings.WHATSAPP_URL,
      },
    ],
  },
  {
    id: 'boughtHelp',
    title: 'Já comprei e preciso de ajuda',
    icon: { set: 'feather', name: 'shopping-bag' },
    channels: [
      {
        icon: { set: 'community', name: 'phone' },
        title: `Atendimento pós-venda: \n${settings.AFTER_SALES_PHONE}`,
        hours: 'Disponível de segunda à sexta-feira das 08:00 às 18:00.',
        button: 'Atendimento telefônico',
        url: `tel:${settings.AFTER_SALES_PHONE_DIAL}`,
      },
      {
        icon: { set: 'community', name: 'clipboard-text-outline' },
        title: 'Protocolo de atendimento',
        description: 'Acesse aqui para abrir ou acompanhar um protocolo.',
        hours: 'De segunda à sexta-feira das 08:00 às 18:00.\nSábado das 10:00 às 14:00.',
        button: 'Abrir protocolo',
      },
    ],
  },
  {
    id: 'techSupport',
    title: 'Suporte técnico',
    icon: TOOLS,
    channels: [
      {
        icon: TOOLS,
        title: 'Suporte técnico online (Chat)',
        hours: TECH_HOURS,
        button: 'Clique aqui',
        url: settings.TECH_SUPPORT_CHAT_URL,
      },
      {
        icon: { set: 'community', name: 'phone-settings' },
        title: `Suporte por telefone: ${onOneLine(settings.TECH_SUPPORT_PHONE)}`,
        hours: TECH_HOURS,
        button: 'Atendimento telefônico',
        url: `tel:${settings.TECH_SUPPORT_PHONE_DIAL}`,
      },
    ],
  },
  {
    id: 'faq',
    title: 'Dúvidas frequentes',
    icon: QUESTION,
    channels: [
      { icon: QUESTION, title: 'FAQ', button: 'Dúvidas frequentes', url: settings.FAQ_URL },
    ],
  },
];
