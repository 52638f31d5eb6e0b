import type { WebSocket } from 'ws';
import type { Autoplay } from '../autoplay.ts';
import type { CatalogueState } from '../catalogue/state.ts';

/** One pre-sale conversation. It survives a reconnection with the same hash. */
export interface Chat {
  hash: string;
  socket: WebSocket;
  stage: 'new' | 'queued' | 'attended' | 'closed';
  isValidated: boolean;
  /** The scripted attendant has recommended a product. */
  isAnswered?: boolean;
  name?: string;
  phone?: string;
  /** Every frame that the customer sent. */
  frames: { type: string; data: Record<string, unknown> }[];
}

export const createChatState = () => ({
  /** Oldest first. */
  chats: [] as Chat[],
  portalChatSockets: [] as WebSocket[],
  chatAvailability: {
    is_in_attending_time: true,
    blocked: false,
    message_not_in_attending_time:
      'Nosso atendimento funciona de segunda a sexta-feira, das 8h às 18h.',
  },
  /** Attachments by key. */
  chatFiles: new Map<string, { type: string; body: string; signature: string }>(),
  usedChatCaptchas: new Set<string>(),
});

export type ChatState = ReturnType<typeof createChatState> &
  CatalogueState & { autoplay: Autoplay };

export const isChatHash = (hash: unknown) => /^(\d{19}|\d+-[0-9a-f-]{36})$/.test(String(hash));

/** A captcha token is valid for one call. */
export function redeemCaptcha({ usedChatCaptchas }: ChatState, token: unknown): boolean {
  const text = String(token);
  if (!text.startsWith('sandbox-captcha-form-') || usedChatCaptchas.has(text)) return false;
  usedChatCaptchas.add(text);
  return true;
}
