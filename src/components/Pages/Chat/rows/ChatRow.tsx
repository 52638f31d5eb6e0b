/*
 * Turns one stored message into its row on the screen. `ChatRow` picks a component from `CONTENTS`
 * by the message's type and wraps it in the entrance animation; options take a separate path.
 * Agent and customer rows share the test for content and the drawing of attachments, but just the
 * agent's text goes through the parsers for links and rich text. The privacy notice takes its
 * wording from `CHAT_TEXTS` and not from the row.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AgentLayout, bubbleStyles } from './AgentLayout';
import { ChatAnimatedEntrance } from './ChatAnimatedEntrance';
import { ChatAnimatedOptions } from './ChatAnimatedOptions';
import { ChatAttachmentItem } from './ChatAttachmentItem';
import { Text } from '@/components/Shared/Text';
import { BACK_TO_CHAT, handleChatLinkPress } from '@/contexts/Chat/chatLinks';
import { parsePlainTextWithLinks, parseRichHtml } from '@/contexts/Chat/chatRichText';
import { usePoliciesAndTerms } from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import type { ChatMessage } from '@/stores/chat/chatMessages';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

type Props = { row: ChatMessage };

/**
 * `memo` compares `row` by reference, so a changed message must arrive as a new object. A row
 * altered in place would keep its old look.
 */
export const ChatRow = memo(function ChatRow({ row }: Props) {
  const { type, options = [], selectedOption, animationDelay } = row;
  if (type === 'options') {
    // Options get no common entrance here because each one animates itself. Once an option is
    // selected, the row renders nothing.
    return !selectedOption && <ChatAnimatedOptions options={options} baseDelay={animationDelay} />;
  }
  // Read at render time, when `CONTENTS` further down is initialised. A new message type needs an
  // entry there and, unless it is mapped as 'privacy_notice' is, an entrance variant of the same
  // name.
  const Content = CONTENTS[type];
  return (
    <ChatAnimatedEntrance
      variant={type === 'privacy_notice' ? 'agent' : type}
      delay={animationDelay}
      enabled={!row.skipEntranceAnimation}
    >
      <Content row={row} />
    </ChatAnimatedEntrance>
  );
});

/**
 * Text made of nothing but spaces counts as empty, and so does an empty list: content ' ' with
 * attachments [] gives false.
 */
const hasContent = ({ content, attachments }: ChatMessage) =>
  Boolean(content.trim() || attachments?.length);

const attachmentsOf = ({ attachments = [] }: ChatMessage) =>
  attachments.map((attachment, at) => <ChatAttachmentItem key={at} attachment={attachment} />);

/**
 * Without content, `children` is false, so the layout leaves out the bubble but still draws the
 * avatar and the time. A fragment with nothing in it would be truthy and give an empty bubble.
 */
const AgentRow = ({ row }: Props) => (
  <AgentLayout showAvatar={row.showAvatar} caption={row.time}>
    {hasContent(row) && (
      <>
        {attachmentsOf(row)}
        {row.content.trim() !== '' && <ChatRichText html={row.htmlContent} text={row.content} />}
      </>
    )}
  </AgentLayout>
);

/**
 * HTML wins over the plain text when there is any, yet the caller tests the plain text to decide
 * whether to render this at all. Segment types double as style names, so a new type other than
 * 'text' needs a style of that name.
 */
function ChatRichText({ html, text }: { html?: string; text: string }) {
  const segments = html ? parseRichHtml(html) : parsePlainTextWithLinks(text);
  return (
    <Text style={styles.agentText}>
      {segments.map(({ type, value, href = '' }, at) => (
        <Text
          key={at}
          style={type !== 'text' && styles[type]}
          onPress={type === 'link' ? () => handleChatLinkPress(href, value) : undefined}
        >
          {value}
        </Text>
      ))}
    </Text>
  );
}

/**
 * Unlike an agent's row, a message without content gives no row at all, not even the time.
 */
const UserRow = ({ row }: Props) =>
  hasContent(row) && (
    <View style={styles.user}>
      <View style={[bubbleStyles.bubble, styles.userBubble]}>
        {attachmentsOf(row)}
        {row.content.trim() !== '' && <Text style={styles.userText}>{row.content}</Text>}
      </View>
      <Text style={bubbleStyles.caption}>{`Você - ${row.time}`}</Text>
    </View>
  );

const SystemRow = ({ row }: Props) => <Text style={styles.system}>{row.content}</Text>;

function PrivacyNoticeRow() {
  const navigation = useNavigation();
  const { handlePoliciesAndTermsNavigation } = usePoliciesAndTerms();
  const openPrivacyPolicy = () =>
    handlePoliciesAndTermsNavigation('privacy-policy', navigation.getParent(), BACK_TO_CHAT);
  return (
    <AgentLayout>
      <Text style={styles.agentText}>
        {CHAT_TEXTS.privacyNoticePrefix}
        <Text style={styles.link} onPress={openPrivacyPolicy}>
          {CHAT_TEXTS.privacyNoticeLink}
        </Text>
        {CHAT_TEXTS.privacyNoticeSuffix}
      </Text>
    </AgentLayout>
  );
}

const CONTENTS = {
  agent: AgentRow,
  user: UserRow,
  system: SystemRow,
  privacy_notice: PrivacyNoticeRow,
};

const styles = StyleSheet.create({
  agentText: { color: colors.grayTitle, fontSize: fontSizes.fixed.mediumText, lineHeight: 21 },
  link: { color: colors.primaryColor, textDecorationLine: 'underline' },
  bold: { fontFamily: fonts.bold },
  user: { alignItems: 'flex-end' },
  userBubble: { maxWidth: '85%', borderTopRightRadius: 0, backgroundColor: colors.lightGreen },
  userText: { color: colors.darkColor, fontSize: fontSizes.fixed.mediumText, lineHeight: 21 },
  system: {
    marginVertical: 8,
    color: colors.gray,
    fontSize: fontSizes.fixed.text,
    textAlign: 'center',
  },
});
