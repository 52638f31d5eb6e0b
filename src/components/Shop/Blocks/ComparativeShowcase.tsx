/*
 * Lays two tall pictures side by side under an optional heading, each with up to three texts at
 * its foot and its own link. The panel width follows from the window width, and one title style is
 * computed from it and used in both panels. A press passes the panel's redirect to `follow`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { fitTitle } from './fitTitle';
import { LinkedPicture } from './LinkedPicture';
import { Text } from '@/components/Shared/Text';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { BlockOf } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /**
   * The first two are shown and further ones are ignored.
   */
  contents?: BlockOf<'comparative_showcase'>['contents'];
  title?: string;
  theme?: string;
}

/**
 * Margin on each side of the block. The width calculation and the `block` style share it, so that
 * the panels fit the row.
 */
const SIDE = 10;
const HEIGHT = 317;
const PADDING = 16;
const sizes = fontSizes.comparativeShowcase;

/** A title over two tall picture panels. */
export function ComparativeShowcase({ contents = [], title, theme }: Props) {
  const window = useWindowDimensions();
  // Each panel takes 49% of the room inside the margins, and `space-between` turns the remaining
  // 2% into the gap. A window 390 wide gives 0.49 * 370 = 181.3 for a panel and 7.4 for the gap.
  const width = 0.49 * (window.width - 2 * SIDE);
  // The title has the panel less its side padding, 181.3 - 32 = 149.3 in the same window.
  const titleRoom = { width: width - 2 * PADDING, size: sizes.title, minSize: 18 };
  const { follow } = useContentRedirect();
  // There are always two places, so a missing panel still takes its half of the row. Its undefined
  // becomes `{}` in the map below, which leaves a black panel without a press action, labelled
  // "Opção 2" if it is the second.
  const panels = [contents[0], contents[1]];
  // The longer title decides, so that both have the same size.
  const [longTitle = ''] = panels
    .map((panel) => panel?.title ?? '')
    .sort((one, other) => other.length - one.length);
  const titleStyle = fitTitle(longTitle, titleRoom, window);
  return (
    <View style={styles.block}>
      {title ? (
        <Text
          accessibilityRole="header"
          family={fonts.heading}
          size={fontSizes.fixed.sectionTitle}
          color={theme === 'dark' ? colors.white : colors.black}
        >
          {title}
        </Text>
      ) : null}
      <View style={styles.row}>
        {panels.map((panel = {}, at) => (
          <LinkedPicture
            key={at}
            uri={panel.image}
            width={width}
            height={HEIGHT}
            label={panel.hat || panel.title || panel.subtitle ? undefined : `Opção ${at + 1}`}
            onPress={panel.redirect && (() => follow(panel.redirect))}
            style={styles.panel}
          >
            <View style={styles.texts}>
              <Text family={fonts.bold} size={sizes.hat} color={colors.greenLime}>
                {panel.hat}
              </Text>
              <Text family={fonts.bold} color={colors.greenLime} style={titleStyle}>
                {panel.title}
              </Text>
              <Text size={sizes.description} color={colors.white}>
                {panel.subtitle}
              </Text>
            </View>
          </LinkedPicture>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 15, marginHorizontal: SIDE },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  // The colour shows only without a picture.
  panel: { justifyContent: 'flex-end', borderRadius: 10, backgroundColor: colors.black },
  texts: { paddingHorizontal: PADDING, paddingTop: PADDING, paddingBottom: 14 },
});
