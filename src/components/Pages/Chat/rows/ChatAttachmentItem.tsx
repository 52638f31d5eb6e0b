/*
 * Shows one attachment of a message as a thumbnail, a spinner or its underlined name, and opens it
 * when pressed. Image bytes held in the message take precedence; otherwise a stored image's
 * address is fetched for the thumbnail. A press shows an image full screen and passes another
 * file's address to the platform. A failed load of the thumbnail or the preview marks the image as
 * broken, which brings back the name and makes the next press ask for a new address if there is a
 * key.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet } from 'react-native';
import { FullScreen } from '@/components/Shared/FullScreen';
import { Text } from '@/components/Shared/Text';
import { chat } from '@/contexts/Chat/chat';
import { showChatError } from '@/contexts/Chat/pickImageFromGallery';
import { showDialog } from '@/platform/dialog';
import { openAddress } from '@/platform/openAddress';
import type { ChatAttachment } from '@/services/chat/chatEvents';
import { getChatSession, sameConversation } from '@/stores/chat/chatSession';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

const IMAGE_NAME = /\.(png|jpe?g|gif|webp|bmp|heic)$/i;

export function ChatAttachmentItem({ attachment }: { attachment: ChatAttachment }) {
  const { name, s3Key, mimeType, localBase64 } = attachment;
  // Either sign is enough: 'foto.JPG' counts as an image without a MIME type, while 'foto.jpg.pdf'
  // fails the name test because the pattern is tied to the end.
  const isImage = /^image\//i.test(mimeType ?? '') || IMAGE_NAME.test(name);
  // Undefined without a key, which the code below takes to mean that nothing can be fetched.
  const fetchUrl = s3Key ? () => chat.fetchAttachmentPresignedUrl(s3Key) : undefined;
  const stored = useLoad(isImage && !localBase64 && fetchUrl, [attachment]);
  // The address may have expired, or the device cannot decode the format.
  const [isBroken, setIsBroken] = useState(false);
  const uri = localBase64 ? `data:${mimeType || 'image/jpeg'};base64,${localBase64}` : stored.data;
  const source = isBroken ? undefined : uri;
  const [preview, setPreview] = useState<string>();

  const fail = () =>
    showChatError(
      isImage ? 'Não foi possível carregar a imagem.' : 'Não foi possível abrir o arquivo.',
    );

  function failPreview() {
    setPreview(undefined);
    setIsBroken(true);
    fail();
  }

  const { submit: open } = useSubmit(async () => {
    // A file without a key has no address to open, so its name is shown instead.
    if (!isImage && !fetchUrl) return showDialog({ title: 'Arquivo', text: name });
    // Taken before the request, because the customer may leave the screen or start another
    // conversation while it runs. The result is then dropped without a message.
    const isCurrent = sameConversation();
    // An unbroken image's address is reused without a request. A rejected fetch becomes undefined
    // and ends in `fail`, as does an image with neither bytes nor key.
    const url = (isImage && source) || (await fetchUrl?.().catch(() => undefined));
    if (!isCurrent() || !getChatSession().isChatScreenFocused) return;
    if (!url) fail();
    else if (isImage) setPreview(url);
    else await openAddress(url).catch(fail);
  });

  return (
    <>
      <Pressable accessibilityRole="button" accessibilityLabel={name} onPress={() => open()}>
        {isImage && source ? (
          <Image
            source={{ uri: source }}
            resizeMode="cover"
            onError={() => setIsBroken(true)}
            style={styles.thumbnail}
          />
        ) : stored.isLoading ? (
          <ActivityIndicator color={colors.primaryColor} style={styles.thumbnail} />
        ) : (
          <Text style={styles.name}>{name}</Text>
        )}
      </Pressable>
      {preview && (
        <FullScreen label={name} onClose={() => setPreview(undefined)}>
          <Image
            source={{ uri: preview }}
            resizeMode="contain"
            onError={failPreview}
            style={styles.preview}
          />
        </FullScreen>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  thumbnail: { width: 200, height: 150, borderRadius: 8 },
  name: {
    color: colors.protocols.text.accent,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.mediumText,
    textDecorationLine: 'underline',
  },
  preview: { width: '90%', height: '70%', borderRadius: 16 },
});
