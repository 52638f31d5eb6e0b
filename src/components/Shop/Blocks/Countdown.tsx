/*
 * Shows a picture as wide as the window with a title, a subtitle and a row of countdown boxes over
 * it. The dates are reduced here to one end time in milliseconds. `CountdownBoxes` does the
 * ticking and calls `unit` for each of its values, so this component does not render again every
 * second. The whole picture acts as the link when the redirect is complete.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CountdownBoxes } from './CountdownBoxes';
import { fitTitle } from './fitTitle';
import { LinkedPicture } from './LinkedPicture';
import { Text } from '@/components/Shared/Text';
import { useContentRedirect } from '@/contexts/ContentRedirect/useContentRedirect';
import type { ContentRedirect } from '@/services/content/contentRedirect';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  image?: string;
  /** Without a valid start date the boxes show zeros. */
  startDate?: string | null;
  /**
   * An unreadable date parses to NaN, which is never later than the clock, so the timer in the
   * boxes stops at its first tick.
   */
  endDate?: string | null;
  redirect?: ContentRedirect;
  title?: string;
  subtitle?: string;
}

/**
 * The width is also that of the `header` style, so that the size is fitted to the room the text
 * really has.
 */
const TITLE = { width: 256, size: 24, minSize: 16 };
const SUBTITLE = { width: TITLE.width, size: 16, minSize: 12 };

/** A picture with a countdown over it. */
export function Countdown({ title = 'Oferta exclusiva!', subtitle, redirect, ...props }: Props) {
  const window = useWindowDimensions();
  const { follow } = useContentRedirect();
  // The start is only tested for being readable and is not compared with the clock. Without it
  // `endAt` is 0, the start of 1970, which is long past.
  const hasStart = !Number.isNaN(Date.parse(props.startDate ?? ''));
  // A redirect needs a type and a value. Null, undefined and an empty string count as no value,
  // and the picture then gets no press action.
  const hasLink = redirect?.type && (redirect.value ?? '') !== '';
  return (
    <LinkedPicture
      uri={props.image}
      width={window.width}
      height={179}
      onPress={hasLink ? () => follow(redirect) : undefined}
      pressedOpacity={1}
      style={styles.block}
    >
      {title || subtitle ? (
        <View style={styles.header}>
          {title ? (
            <Text
              family={fonts.semibold}
              color={colors.white}
              style={[styles.text, fitTitle(title, TITLE, window)]}
            >
              {title}
            </Text>
          ) : null}
          {subtitle ? (
            <Text
              color={colors.lightColor}
              style={[styles.text, fitTitle(subtitle, SUBTITLE, window)]}
            >
              {subtitle}
            </Text>
          ) : null}
        </View>
      ) : null}
      <CountdownBoxes endAt={hasStart ? Date.parse(props.endDate ?? '') : 0} renderUnit={unit} />
    </LinkedPicture>
  );
}

/**
 * Kept outside the component, so the boxes get the same function on every render. It may stand
 * below its use, because the component runs only after the module has loaded.
 */
const unit = (value: string, label: string) => (
  <View style={styles.box}>
    <Text
      family={fonts.bold}
      size={fontSizes.fixed.sectionTitle}
      color={colors.greenLime}
      style={styles.digits}
    >
      {value}
    </Text>
    <Text size={fontSizes.fixed.caption} color={colors.white}>
      {label}
    </Text>
  </View>
);

/**
 * The `tabular-nums` digits all have the same width, which keeps a box from changing size as the
 * seconds run.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 16,
    paddingVertical: 24,
    backgroundColor: colors.black,
  },
  header: { width: TITLE.width },
  text: { textAlign: 'center' },
  box: {
    minWidth: 48,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginHorizontal: 4,
    paddingHorizontal: 2,
    borderRadius: 8,
    backgroundColor: colors.darkColor,
    boxShadow: `0 0 6px ${colors.greenLime}`,
  },
  digits: { fontVariant: ['tabular-nums'] },
});
