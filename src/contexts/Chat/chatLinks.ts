import {
  openCustomerServiceFromChat,
  openProtocolFromChat,
} from '../CustomerSupport/chatSupportNavigation';
import {
  isCustomerServiceCtaLabel,
  isCustomerServiceCtaUrl,
  isProtocolCtaLabel,
  isProtocolCtaUrl,
} from '../CustomerSupport/supportLinks';
import { useLoginSession } from '../Login/loginSession';
import { normalizeChatLinkUrl } from './chatRichText';
import { handleRequestError } from '@/components/Shared/messages';
import type { BackTarget } from '@/navigation/backTarget';
import { navigate } from '@/navigation/navigationRef';
import { openAddress } from '@/platform/openAddress';
import { isChatProductUrl, resolveProductIdFromChatUrl } from '@/services/chat/chatProductLinks';
import { preserveHistoryOnRefocus, sameConversation } from '@/stores/chat/chatSession';

export const BACK_TO_CHAT: BackTarget = { name: 'chatStack', screen: 'ChatDetail' };

/** A link with any other scheme could run a script, read a file or launch an app. */
const ALLOWED_SCHEMES = /^(https?|tel|mailto|sms|whatsapp|direzadid):/i;

export const openNewTicket = () => openProtocolFromChat(useLoginSession.getState().userData !== '');

/** Opens a link of a chat message, inside the app where it can. Never rejects. */
export async function handleChatLinkPress(url: string, label: string): Promise<void> {
  if (isProtocolCtaUrl(url) || isProtocolCtaLabel(label)) return openNewTicket();
  if (isCustomerServiceCtaUrl(url) || isCustomerServiceCtaLabel(label)) {
    return openCustomerServiceFromChat();
  }
  // Normalising turns the relative target "/prod/1" into "https:///prod/1".
  const productUrl = url.replace(/^https:\/\/(?=\/)/, '');
  if (isChatProductUrl(productUrl)) {
    const isCurrent = sameConversation();
    preserveHistoryOnRefocus();
    if ((await openProductFromChat(productUrl)) || !isCurrent()) return;
  }
  const address = normalizeChatLinkUrl(url);
  if (ALLOWED_SCHEMES.test(address)) await openAddress(address).catch(() => handleRequestError());
}

/** Returns false when the link names no product or the conversation was reset meanwhile. */
async function openProductFromChat(url: string): Promise<boolean> {
  const isCurrent = sameConversation();
  const productId = await resolveProductIdFromChatUrl(url);
  if (!productId || !isCurrent()) return false;
  navigate('homepage', {
    screen: 'home',
    params: { screen: 'ProductDetailsPage', params: { productId, back: BACK_TO_CHAT } },
  });
  return true;
}
