import { type Context, useContext } from 'react';
import {
  StyleSheet,
  Text,
  type TextProps,
  // @ts-expect-error Only the browser's React Native has it: it turns our styles into the page's own.
  unstable_createElement as createStyled,
} from 'react-native';
// @ts-expect-error Types for it aren't installed.
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';

/** React Native's own, which its views and pictures inside a text ask too. */
export const InsideText: Context<boolean> = TextAncestorContext;

/**
 * The browser's side: an element and no more. React Native's text is ready for gestures and to be
 * measured, which takes longer than all else about a text; ours is it only where that is used.
 */
export function PlainText(props: TextProps) {
  const isInside = useContext(InsideText);
  const {
    numberOfLines: lines = 0,
    // Only a phone knows these.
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

// React Native's own defaults. It makes one class of a style whose name ends so.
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
