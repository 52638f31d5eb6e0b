import { type ComponentRef, useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { GalleryEntry } from './galleryEntries';
import { Icon } from '@/components/Shared/Icon';
import { markSelected } from '@/components/Shared/markSelected';
import { Picture } from '@/components/Shared/Picture';
import { colors } from '@/theme/colors';
import { afterPaint } from '@/utils/afterPaint';

interface Props {
  entries: readonly GalleryEntry[];
  selected: number;
  onSelect(at: number): void;
}

const STEP = 80;

/** The thumbnail strip. It highlights the selected entry and scrolls to it. */
export function Thumbnails({ entries, selected, onSelect }: Props) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => afterPaint(() => strip.current?.scrollTo({ x: selected * STEP })), [selected]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {entries.map(({ url, type }, at) => (
        <Pressable
          key={at}
          accessibilityRole="button"
          accessibilityLabel={`${type === 'video' ? 'Vídeo' : 'Imagem'} ${at + 1} de ${entries.length}`}
          {...markSelected(at === selected)}
          onPress={() => at !== selected && onSelect(at)}
          style={[styles.frame, at === selected && styles.selected]}
        >
          <Picture uri={url} width={50} height={50} fit="cover" />
          {type === 'video' && (
            <View style={styles.film}>
              <Icon set="feather" name="play" size={16} color={colors.white} />
            </View>
          )}
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginTop: 16 },
  content: { gap: 10, paddingHorizontal: 20 },
  frame: {
    width: 75,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: colors.grayBackground,
  },
  selected: { borderWidth: 2, borderColor: colors.grayText },
  film: {
    position: 'absolute',
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.modal.backdrop,
  },
});
