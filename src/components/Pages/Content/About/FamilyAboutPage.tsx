/*
 * Shows the nodes of a family level as cards in two columns under a header picture. The nodes and
 * the picture arrive in the route parameters, so nothing is loaded here. A press hands the node to
 * `handleFamilyRedirection`, which takes over from there.
 */
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { getFamilyAboutHeaderHeight } from '@/components/Shop/Blocks/blockHeights';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** One level of the product-family tree. */
export function FamilyAboutPage({ route }: ScreenProps<'familyAbout'>) {
  // Whoever opens this screen must pass `information` as an array, because it is mapped without a
  // fallback; an empty one leaves just the header.
  const { information, imageHeader } = route.params;
  const { width } = useWindowDimensions();
  const { handleFamilyRedirection } = useContentRedirect();
  // Derived from the current width, so a rotation changes both sizes of the header together.
  const height = getFamilyAboutHeaderHeight(width);
  // The header stands outside the scroll view and stays in place while the cards move. The index
  // serves as key, since the cards hold no state of their own here.
  return (
    <View style={styles.page}>
      <Picture
        isFirst
        uri={imageHeader}
        width={width}
        height={height}
        fit="cover"
        style={styles.header}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {information.map((node, at) => (
          <Pressable
            key={at}
            accessibilityRole="button"
            onPress={() => handleFamilyRedirection(node)}
            style={({ pressed }) => [styles.card, pressed && styles.pressed]}
          >
            <Picture uri={node.image} width={100} height={70} fit="cover" style={styles.picture} />
            <Text style={styles.name}>{node.name}</Text>
            <Text style={styles.description}>{node.description}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Two cards of 50% fill a row exactly, so a gap on `list` would push the second one to the next
 * row; the space between them comes from each card's own padding. In a 360 window the list has 360
 * - 30 = 330 inside, a card 165, and its content 153, enough for the description's fixed 135.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  header: { backgroundColor: colors.alto },
  list: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 32, paddingHorizontal: 15 },
  card: { width: '50%', alignItems: 'center', gap: 4, marginBottom: 70, paddingHorizontal: 6 },
  pressed: { opacity: 0.7 },
  picture: { borderRadius: 10 },
  name: {
    color: GREEN_TEXT,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
  description: {
    width: 135,
    color: colors.grayTitle,
    fontSize: fontSizes.fixed.smallText,
    textAlign: 'center',
  },
});
