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
  if (isChatProductUrl(url)) {
    const isCurrent = sameConversation();
    preserveHistoryOnRefocus();
    const productId = await resolveProductIdFromChatUrl(url);
    if (!isCurrent()) return;
    if (productId) return openProductFromChat(productId);
  }
  const address = normalizeChatLinkUrl(url);
  if (ALLOWED_SCHEMES.test(address)) await openAddress(address).catch(() => handleRequestError());
}

const openProductFromChat = (productId: string) =>
  navigate('homepage', {
    screen: 'home',
    params: { screen: 'ProductDetailsPage', params: { productId, back: BACK_TO_CHAT } },
  });
