/*
 * Shows a form error as an alert, with its strings styled as text and its other children, such as
 * an icon, placed beside them in a row.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { wrapStrings } from './wrapStrings';
import { ReadAloud } from './ReadAloud';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  smallMargin?: boolean;
  children?: ReactNode;
}

export function MessageFormError({ smallMargin, children }: Props) {
  // `text` joins the strings that are direct children. Text inside a child element isn't part of
  // it, so put the words to be read directly into `children`.
  return (
    <ReadAloud
      accessible
      role="alert"
      text={Children.toArray(children)
        .filter((piece) => typeof piece === 'string')
        .join('')}
      style={[styles.row, !smallMargin && styles.lifted]}
    >
      {wrapStrings(children, (words) => (
        <Text
          color={colors.punch}
          family={fonts.text}
          size={fontSizes.smallText}
          style={styles.words}
        >
          {words}
        </Text>
      ))}
    </ReadAloud>
  );
}

/**
 * `lifted` moves the row up by 1 without changing the layout around it; `smallMargin` turns that
 * off.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  lifted: { top: -1 },
  words: { flexShrink: 1 },
});
