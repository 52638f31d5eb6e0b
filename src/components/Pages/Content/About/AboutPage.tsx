/*
 * Loads the brand content and shows it as a header picture above formatted HTML. The load has no
 * dependencies, so it isn't repeated when the window changes size; a failure offers a retry
 * through `reload`. Loading is checked before the error, and the content is drawn once neither
 * applies.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Html } from '@/components/Shared/Html';
import type { HtmlStyles } from '@/components/Shared/Html/types';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Loader } from '@/components/Shared/Loader';
import { Picture } from '@/components/Shared/Picture';
import { featchApiBrandContent } from '@/services/content/brandContent';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The brand page. */
export function AboutPage() {
  // Follows the window, so the header stays as wide as the screen after a rotation while its
  // height remains 280.
  const { width } = useWindowDimensions();
  const { data, isLoading, error, reload } = useLoad(featchApiBrandContent, []);
  return (
    <View style={styles.page}>
      {isLoading ? (
        <Loader />
      ) : error ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <ScrollView tabIndex={0} showsVerticalScrollIndicator={false}>
          <Picture
            isFirst
            uri={data?.image}
            width={width}
            height={280}
            fit="cover"
            style={styles.header}
          />
          <View style={styles.text}>
            <Html html={data?.content} baseStyle={BODY} tagStyles={TAGS} />
          </View>
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Stands outside the component, so each render passes the same object to `Html`.
 */
const BODY = {
  fontFamily: fonts.regular,
  fontSize: fontSizes.fixed.text,
  lineHeight: 22,
  color: colors.grayTitle,
};

/**
 * Must be defined before `TAGS`, which calls it while the module loads.
 */
const heading = (fontSize: number, marginTop: number, marginBottom: number) => ({
  color: colors.black,
  fontSize,
  marginTop,
  marginBottom,
});

/**
 * The sizes and margins shrink with the heading level. Paragraphs have no top margin, so the space
 * above them comes from what precedes them.
 */
const TAGS: HtmlStyles = {
  p: { marginTop: 0, marginBottom: 12 },
  h1: heading(20, 16, 12),
  h2: heading(18, 14, 10),
  h3: heading(16, 12, 8),
  li: { marginBottom: 8 },
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  header: { backgroundColor: colors.alto },
  text: { margin: 20 },
});
