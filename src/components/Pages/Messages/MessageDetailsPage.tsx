/*
 * Shows one message in full and marks it as read. The message arrives whole in the route
 * parameters, so nothing is fetched here and the page has no loading or error state. Once the page
 * has rendered, an effect reports an unread message through readMessage, and the link at the
 * bottom goes back to the previous screen.
 */
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MessageDate, messageTextStyle } from './parts/MessageDate';
import { Html } from '@/components/Shared/Html';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { readMessage } from '@/contexts/Messages/MessagesProvider';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function MessageDetailsPage({ navigation, route }: ScreenProps<'MessagesDetails'>) {
  const { message } = route.params;
  // Runs after rendering, and again only if the route brings another message object. A message
  // that is already read causes no call.
  useEffect(() => {
    if (!message.read) readMessage(message.id);
  }, [message]);

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <View style={styles.date}>
          <MessageDate message={message} />
        </View>
        <Html html={message.content} baseStyle={messageTextStyle} />
      </View>
      <Pressable accessibilityRole="link" style={styles.back} onPress={() => navigation.goBack()}>
        <Icon set="feather" name="arrow-left" size={18} color={GREEN_TEXT} />
        <Text size={fontSizes.fixed.text} family={fonts.semibold} color={GREEN_TEXT}>
          {' Voltar para lista de mensagens'}
        </Text>
      </Pressable>
    </ScrollView>
  );
}

/**
 * The date box shrinks to its text and sits at the right edge of the card.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.background },
  content: { padding: 16 },
  card: {
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.alto,
    backgroundColor: colors.white,
  },
  date: { alignSelf: 'flex-end' },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', padding: 16 },
});
