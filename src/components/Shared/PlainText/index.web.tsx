import { type Context, useContext } from 'react';
import {
  StyleSheet,
  Text,
  type TextProps,
  // @ts-expect-error A private export of react-native-web that converts styles to CSS classes.
  unstable_createElement as createStyled,
} from 'react-native';
// @ts-expect-error Types for it aren't installed.
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';

/** The context of react-native-web, which its views and images inside a text also read. */
export const InsideText: Context<boolean> = TextAncestorContext;

/**
 * Web: a bare element. The `Text` of react-native-web spends most of its time on gesture and layout
 * hooks, so it is used only when the props need them.
 */
export function PlainText(props: TextProps) {
  const isInside = useContext(InsideText);
  const {
    numberOfLines: lines = 0,
    // These props exist only on a phone.
    allowFontScaling,
    maxFontSizeMultiplier,
    adjustsFontSizeToFit,
    minimumFontScale,
    ...rest
  } = props;
  if (Object.keys(rest).some((name) => /^(on|ref$|selectable$)/.test(name) && rest[name as never]))
    return <Text {...props} />;
  return createStyled(isInside ? 'span' : 'div', {
    ...rest,
    style: [
      isInside ? styles.inside$raw : styles.text$raw,
      lines === 1 && styles.oneLine,
      lines > 1 && [styles.lines, { WebkitLineClamp: lines }],
      props.style,
    ],
  });
}

const text = {
  position: 'relative',
  display: 'inline',
  boxSizing: 'border-box',
  margin: 0,
  padding: 0,
  border: '0 solid black',
  whiteSpace: 'pre-wrap',
  wordWrap: 'break-word',
};

// The defaults of react-native-web. It compiles a style with this name suffix into one class.
const styles = StyleSheet.create({
  text$raw: { ...text, font: '14px System', textAlign: 'start' } as object,
  inside$raw: { ...text, font: 'inherit', color: 'inherit' } as object,
  oneLine: {
    maxWidth: '100%',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  } as object,
  lines: {
    display: '-webkit-box',
    maxWidth: '100%',
    overflow: 'clip',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  } as object,
});
