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
import {
  getChatSession,
  preserveHistoryOnRefocus,
  sameConversation,
} from '@/stores/chat/chatSession';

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
    const productId = await resolveProductIdFromChatUrl(productUrl);
    // The search can be slow, and the customer may have gone elsewhere meanwhile.
    if (!isCurrent() || !getChatSession().isChatScreenFocused) return;
    if (productId) return openProduct(productId);
  }
  const address = normalizeChatLinkUrl(url);
  if (ALLOWED_SCHEMES.test(address)) await openAddress(address).catch(() => handleRequestError());
}

const openProduct = (productId: string) =>
  navigate('homepage', {
    screen: 'home',
    params: { screen: 'ProductDetailsPage', params: { productId, back: BACK_TO_CHAT } },
  });
