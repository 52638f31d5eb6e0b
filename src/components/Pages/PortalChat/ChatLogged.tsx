/*
 * Draws the conversation: the message list above, the input and send button below. All state comes
 * from usePortalChat, and this component only passes typing and presses back to it. A message
 * travels from the input through send and returns as a new entry in messages, which MessageRow
 * then draws. Once the hook reports the chat as closed, both the input and the button are
 * disabled, but the list stays readable.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { type PortalMessage, usePortalChat, type UserInfo } from './usePortalChat';
import { AboveKeyboard } from '@/components/Shared/AboveKeyboard';
import { Icon } from '@/components/Shared/Icon';
import { NorvInput } from '@/components/Shared/NorvInput';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { ScrollToEnd } from '@/components/Shared/ScrollToEnd';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function ChatLogged({ userInfo }: { userInfo: UserInfo }) {
  const { messages, input, setInput, opened, send } = usePortalChat(userInfo);
  // The index can serve as key because messages are only ever appended, so a row keeps its
  // position. The button calls send without arguments, which keeps the press event out of it.
  return (
    <AboveKeyboard>
      <ScrollToEnd aria-label="Conversa" contentContainerStyle={styles.list}>
        {messages.map((message, at) => (
          <MessageRow key={at} {...message} />
        ))}
      </ScrollToEnd>
      <View style={styles.footer}>
        <View style={styles.field}>
          <NorvInput
            label="Mensagem"
            inputValue={input}
            onChange={setInput}
            editable={opened}
            maxLength={100}
            returnKeyType="go"
            multiline
            countdown
          />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Enviar"
          disabled={!opened}
          onPress={() => send()}
          style={[styles.send, !opened && styles.disabled]}
        >
          <Icon set="feather" name="send" size={20} color={colors.white} />
        </Pressable>
      </View>
    </AboveKeyboard>
  );
}

/**
 * One row serves both sides. The customer's row is reversed, which puts the icon and time on the
 * right, and its text is aligned right; other messages show the logo on the left.
 */
function MessageRow({ isCustomer, text, name, time }: PortalMessage) {
  // For other messages this is false or undefined, which React Native ignores in a style.
  const align = isCustomer && styles.right;
  // The name can be an empty string, as usePortalChat gives when a frame has neither name nor
  // login. Boolean turns it into false, since a bare string may not stand directly in a View.
  return (
    <View style={[styles.row, isCustomer && styles.reversed]}>
      <View style={styles.sender}>
        {isCustomer ? (
          <Icon set="community" name="account-circle" size={30} color={colors.gray} />
        ) : (
          <NorvLogo width={26} height={22} color={colors.primaryColor} />
        )}
        <Text size={fontSizes.fixed.caption} color={colors.gray}>
          {time}
        </Text>
      </View>
      <View style={[styles.bubble, isCustomer && styles.customerBubble]}>
        <Text color={colors.white} family={isCustomer ? fonts.semibold : undefined} style={align}>
          {text}
        </Text>
        {Boolean(name) && (
          <Text size={fontSizes.fixed.caption} color={colors.white} style={align}>
            {name}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * With row-reverse the same children order works for both sides, so only the direction differs.
 */
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', gap: 8 },
  reversed: { flexDirection: 'row-reverse' },
  sender: { alignItems: 'center' },
  bubble: { width: '70%', gap: 4, padding: 12, borderRadius: 12, backgroundColor: colors.gray },
  customerBubble: { backgroundColor: colors.primaryColor },
  right: { textAlign: 'right' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  field: { flex: 1 },
  send: { padding: 10, borderRadius: 20, backgroundColor: colors.primaryColor },
  disabled: { opacity: 0.6 },
});
