/*
 * Shows the families that come with the content block as square pictures in a side-scrolling row.
 * It makes no request of its own: while the block has no items, two placeholders stand in the same
 * row. Pressing a picture hands the whole family node to the redirection handler.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { BlockPlaceholder } from './BlockPlaceholder';
import { FamilyTitle } from './FamilyTitle';
import { Picture } from '@/components/Shared/Picture';
import { SideScroll } from '@/components/Shared/SideScroll';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { BlockOf } from '@/services/content/contentBlocks';

/**
 * An empty or missing title still leaves the list with a label, "Famílias".
 */
interface Props {
  sectionItem: BlockOf<'family_carousel'>;
  theme?: string;
}

/** A horizontal list of the families in the block's `items`. */
export function CarouselFamilyNew({ sectionItem: { title, items = [] }, theme }: Props) {
  const { handleFamilyRedirection } = useContentRedirect();
  return (
    <View style={styles.block}>
      <FamilyTitle theme={theme}>{title}</FamilyTitle>
      <SideScroll label={title || 'Famílias'} gap={16} inset={16}>
        {items.length
          ? items.map((node, at) => (
              <Pressable
                key={at}
                accessibilityRole="button"
                accessibilityLabel={node.name}
                style={({ pressed }) => pressed && styles.pressed}
                onPress={() => handleFamilyRedirection(node)}
              >
                <Picture
                  uri={node.image}
                  width={SIDE}
                  height={SIDE}
                  fit="cover"
                  style={styles.picture}
                />
              </Pressable>
            ))
          : [0, 1].map((at) => (
              <BlockPlaceholder key={at} width={SIDE} height={SIDE} radius={RADIUS} theme={theme} />
            ))}
      </SideScroll>
    </View>
  );
}

/**
 * Pictures and placeholders share this side length, so the row keeps its height when items replace
 * the placeholders.
 */
const SIDE = 250;
/**
 * Rounds the placeholders and the pictures alike.
 */
const RADIUS = 16;

const styles = StyleSheet.create({
  block: { gap: 12, paddingVertical: 16 },
  picture: { borderRadius: RADIUS },
  pressed: { opacity: 0.85 },
});
