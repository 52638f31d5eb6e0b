/*
 * Parses the HTML into a tree of blocks and renders that tree recursively. Boxes become views,
 * text blocks become nested texts, and images are sized before they are drawn. The link handler is
 * passed down through every level, with `openLink` as the default.
 */
import { useMemo } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { openLink } from '../openLink';
import { naturalSize } from '../Picture/naturalSize';
import { Text } from '../Text';
import { type Block, type ImageBlock, parseHtml } from './parseHtml';
import type { HtmlProps } from './types';
import { useLoad } from '@/stores/useLoad';

/** Import `Html` instead: it loads this module and the parser on demand. */
export function HtmlContent(props: HtmlProps) {
  const { html, baseStyle, tagStyles, classStyles, ignoreInlineColors } = props;
  // Parsing is repeated only when an input changes by identity, so style objects created anew on
  // each render would defeat the memo.
  const root = useMemo(
    () => parseHtml({ html, baseStyle, tagStyles, classStyles, ignoreInlineColors }),
    [html, baseStyle, tagStyles, classStyles, ignoreInlineColors],
  );
  return <HtmlBlock block={root} onLinkPress={props.onLinkPress ?? openLink} />;
}

interface Props<Kind> {
  block: Kind;
  onLinkPress(url: string): void;
}

function HtmlBlock({ block, onLinkPress }: Props<Block>) {
  if (block.kind === 'image') return <HtmlImage block={block} onLinkPress={onLinkPress} />;
  if (block.kind === 'text') {
    // The runs are nested in one text so that they flow and wrap as a single paragraph. Only a run
    // with an address gets a press handler.
    return (
      <Text accessibilityRole={block.isHeading ? 'header' : undefined} style={block.textStyle}>
        {block.runs.map(({ text, textStyle, href }, index) => (
          <Text key={index} style={textStyle} {...(href && { onPress: () => onLinkPress(href) })}>
            {text}
          </Text>
        ))}
      </Text>
    );
  }
  const children = block.children.map((child, index) => (
    <HtmlBlock key={index} block={child} onLinkPress={onLinkPress} />
  ));
  // A box with a marker is a list item: the marker stands in its own column and wrapped lines
  // align with the content, not under the marker.
  if (!block.marker) return <View style={block.style}>{children}</View>;
  return (
    <View style={[block.style, styles.listItem]}>
      <Text style={block.textStyle}>{block.marker}</Text>
      <View style={styles.listContent}>{children}</View>
    </View>
  );
}

/** Drawn at its stated or natural size, scaled down to the available width. */
function HtmlImage({ block, onLinkPress }: Props<ImageBlock>) {
  const { uri, alt, href, width, height, textStyle } = block;
  // Both dimensions are needed for the aspect ratio. If one is absent, the natural size is loaded.
  const stated = width && height ? { width, height } : undefined;
  const { data: size = stated, error } = useLoad(!stated && (() => naturalSize(uri)), [uri]);
  // Nothing is drawn while the size is loading; the alternative text appears only after a failure.
  if (!size?.width || !size.height)
    return error && alt ? <Text style={textStyle}>{alt}</Text> : null;

  const aspectRatio = size.width / size.height;
  // A stated height limits the width through the ratio: a natural 400 × 200 with height 100 gives
  // 2 and a maximum width of 200. The full width below then lets it shrink in a narrower parent.
  const maxWidth = width ?? (height ? height * aspectRatio : size.width);
  const style = [styles.full, textStyle.textAlign === 'center' && styles.centered, block.style];
  const image = <Image source={{ uri }} alt={alt} style={[styles.full, { aspectRatio }]} />;
  if (!href) return <View style={[style, { maxWidth }]}>{image}</View>;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={alt || href}
      onPress={() => onLinkPress(href)}
      style={[style, { maxWidth }]}
    >
      {image}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  listItem: { flexDirection: 'row', gap: 6 },
  listContent: { flex: 1 },
  full: { width: '100%' },
  centered: { alignSelf: 'center' },
});
