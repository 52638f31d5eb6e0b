import { createContext, useContext } from 'react';
import {
  Image,
  Pressable,
  type PressableProps,
  StyleSheet,
  Text as BaseText,
  type TextProps,
  type TextStyle,
  View,
} from 'react-native';
import { MAX_TEXT_SCALE } from './textScale';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** Whether a text is nested in another one. */
const InsideText = createContext(false);

interface Props extends TextProps {
  color?: string;
  family?: string;
  size?: number;
  weight?: TextStyle['fontWeight'];
  padding?: number;
}

/** The app's text component. A nested one inherits the style of the text around it. */
export function Text({ color, family, size, weight, padding, style, children, ...props }: Props) {
  const isInside = useContext(InsideText);
  const own = {
    ...(color && { color }),
    ...(family && { fontFamily: family }),
    ...(size && { fontSize: size }),
    ...(weight && { fontWeight: weight }),
    ...(padding && { padding }),
  };
  return (
    <BaseText
      maxFontSizeMultiplier={MAX_TEXT_SCALE}
      accessibilityRole={props.onPress && 'link'}
      // Level 1 is for screen titles, which set it themselves.
      aria-level={props.accessibilityRole === 'header' ? 2 : undefined}
      {...props}
      style={[!isInside && styles.text, own, style]}
    >
      {isInside || typeof children === 'string' ? (
        children
      ) : (
        <InsideText value>{children}</InsideText>
      )}
    </BaseText>
  );
}

/** A touchable that holds texts or pictures. */
export const Link = (props: Omit<PressableProps, 'style'>) => (
  <Pressable accessibilityRole="link" {...props} style={styles.link} />
);

/** A dotted divider. */
export const HrBorder = ({ margin }: { margin?: number }) => (
  <View style={[styles.hrBorder, margin === undefined ? null : { margin }]} />
);

/** A dotted divider as wide as the window. */
export const HR = () => <Image source={DOT} resizeMode="repeat" style={styles.hr} />;

const DOT = {
  uri: 'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAMAAAABCAYAAAAb4BS0AAAAEElEQVR42mM4d+7cfwYoAAAjkgNqE1KxtQAAAABJRU5ErkJggg==',
};

const styles = StyleSheet.create({
  link: { marginTop: 5, paddingTop: 5, paddingHorizontal: 5 },
  hrBorder: {
    width: '100%',
    marginVertical: 12,
    borderTopWidth: 1,
    borderStyle: 'dotted',
    borderColor: colors.grayBorder,
  },
  hr: { width: '100%', height: 1 },
  text: { color: colors.black, fontFamily: fonts.regular, fontSize: fontSizes.text },
});
