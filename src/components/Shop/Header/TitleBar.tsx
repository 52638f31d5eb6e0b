import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderBar } from './HeaderBar';
import { fixedHeaderSide, HEADER_SIDE_SLOT_WIDTH } from './headerMetrics';
import { HeaderTextCenter } from './HeaderTextCenter';

interface Props {
  title: string;
  left?: ReactNode;
  right?: ReactNode;
}

/** A header bar whose title stays centred with or without buttons beside it. */
export function TitleBar({ title, left, right }: Props) {
  return (
    <HeaderBar>
      <View style={[styles.side, styles.left]}>{left}</View>
      <HeaderTextCenter adjustsFontSizeToFit minimumFontScale={0.85}>
        {title}
      </HeaderTextCenter>
      <View style={[styles.side, styles.right]}>{right}</View>
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  side: { ...fixedHeaderSide(HEADER_SIDE_SLOT_WIDTH), minHeight: 32, justifyContent: 'center' },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
