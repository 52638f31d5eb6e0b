import { Pressable, StyleSheet, View } from 'react-native';
import { usePalette } from '../usePalette';
import { BorderLabel } from './ChoiceField';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { FileUpload } from '@/services/tickets/protocolsServices';
import { fontSizes } from '@/theme/sizes';

interface Props {
  attachments: FileUpload[];
  onPick(): void;
  onChange(attachments: FileUpload[]): void;
}

export function PhotosField({ attachments, onPick, onChange }: Props) {
  const { background, border, text, icons } = usePalette();

  const remove = (removed: FileUpload) => onChange(attachments.filter((each) => each !== removed));

  return (
    <>
      <View style={[styles.box, { borderColor: border.field }]}>
        <BorderLabel text="Upload de imagem" />
        <Pressable
          role="button"
          onPress={onPick}
          style={[styles.tile, { borderColor: border.upload, backgroundColor: background.upload }]}
        >
          <Icon set="feather" name="upload" color={icons.upload} />
          <Text color={text.secondary} size={fontSizes.fixed.mediumText}>
            Selecionar arquivos
          </Text>
        </Pressable>
        {attachments.map((attachment, at) => (
          // Counted from the end, so that the photos below a removed one keep their own buttons.
          <View
            key={attachments.length - at}
            style={[styles.row, { backgroundColor: background.listItem }]}
          >
            <Icon set="feather" name="paperclip" size={18} color={icons.paperclip} />
            <Text
              color={text.primary}
              size={fontSizes.fixed.text}
              numberOfLines={1}
              style={styles.name}
            >
              {attachment.name}
            </Text>
            <Pressable
              role="button"
              aria-label={`Remover ${attachment.name}`}
              onPress={() => remove(attachment)}
              style={styles.remove}
            >
              <Icon set="feather" name="trash-2" size={20} color={text.error} />
            </Pressable>
          </View>
        ))}
      </View>
      <Text color={text.secondary} size={fontSizes.fixed.smallText}>
        É permitido o envio de 4 imagens com tamanho máximo de 2MB cada
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 16, padding: 12, paddingTop: 18, borderWidth: 1, borderRadius: 8 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 100,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, borderRadius: 6 },
  name: { flex: 1 },
  remove: { padding: 12 },
});
