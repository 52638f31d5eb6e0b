import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { CountdownClock, HelloBarAction, HelloBarClose, HelloBarIcon } from './controls';
import { HELLO_BAR_GAP, HELLO_BAR_HEIGHT, HELLO_BAR_PADDING } from './helloBarRules';
import type { HelloBarItem, HelloBarPalette } from './helloBarTypes';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  item: HelloBarItem;
  palette: HelloBarPalette;
  dismissible: boolean;
  /** Absent when the bar has no link. */
  onPress?(): void;
  onAction(): void;
  onDismiss(): void;
  onExpire(): void;
}

/** The accessible name of a link whose bar has no text. */
const OPEN = 'Abrir aviso';

export function MessageLayout(props: Props) {
  const { item, palette } = props;
  return (
    <Surface {...props} style={styles.message}>
      <HelloBarIcon icon={item.icon} color={palette.title} />
      <View style={styles.messageTexts}>
        <Line text={item.title} color={palette.title} style={styles.title} />
        <Line text={item.subtitle} color={palette.subtitle} style={styles.subtitle} />
      </View>
      <HelloBarAction action={item.action} palette={palette} onPress={props.onAction} />
      {props.dismissible && <HelloBarClose color={palette.close} onPress={props.onDismiss} />}
    </Surface>
  );
}

export function CountdownLayout(props: Props) {
  const { item, palette } = props;
  return (
    <Surface {...props} style={styles.countdown}>
      <View style={styles.clockRow}>
        <View style={styles.slot} />
        <CountdownClock endsAt={item.endsAt!} palette={palette} onExpire={props.onExpire} />
        <View style={styles.slot}>
          {props.dismissible && <HelloBarClose color={palette.close} onPress={props.onDismiss} />}
        </View>
      </View>
      {item.title || item.subtitle ? (
        <View style={styles.untouchable}>
          <Line text={item.title} color={palette.title} style={styles.bigTitle} />
          <Line
            text={item.subtitle}
            color={palette.subtitle}
            style={styles.bigSubtitle}
            lines={1}
          />
        </View>
      ) : null}
      <HelloBarAction size="sm" action={item.action} palette={palette} onPress={props.onAction} />
    </Surface>
  );
}

export function BannerLayout({ item, palette, dismissible, onPress, onDismiss }: Props) {
  const { width } = useWindowDimensions();
  const picture = { uri: item.imageUrl, width, height: HELLO_BAR_HEIGHT, fit: 'cover' } as const;
  return (
    <>
      {onPress ? (
        <Pressable role="button" aria-label={item.imageAlt || OPEN} onPress={onPress}>
          <Picture {...picture} />
        </Pressable>
      ) : (
        <Picture {...picture} label={item.imageAlt} />
      )}
      {dismissible && <HelloBarClose floating color={palette.close} onPress={onDismiss} />}
    </>
  );
}

/** The bar's link lies under its content, because buttons can't be nested in a link. */
function Surface({ item, onPress, style, children }: Props & SurfaceProps) {
  const { width } = useWindowDimensions();
  const [height, setHeight] = useState(HELLO_BAR_HEIGHT);
  return (
    <View style={style}>
      {item.imageUrl ? (
        <View
          aria-hidden
          style={StyleSheet.absoluteFill}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        >
          <Picture uri={item.imageUrl} width={width} height={height} fit="cover" />
        </View>
      ) : null}
      {onPress && (
        <Pressable
          role="link"
          aria-label={item.title || item.subtitle || OPEN}
          style={StyleSheet.absoluteFill}
          onPress={onPress}
        />
      )}
      {children}
    </View>
  );
}

interface SurfaceProps {
  style: ViewStyle;
  children: ReactNode;
}

interface LineProps {
  text?: string;
  color: string;
  style: object;
  lines?: number;
}

const Line = ({ text, color, style, lines = 2 }: LineProps) =>
  text ? (
    <Text numberOfLines={lines} color={color} style={style}>
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  message: {
    minHeight: HELLO_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: HELLO_BAR_GAP,
    padding: HELLO_BAR_PADDING,
  },
  messageTexts: { flex: 1, pointerEvents: 'none' },
  untouchable: { pointerEvents: 'none' },
  title: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.text, lineHeight: 18 },
  subtitle: { fontSize: fontSizes.fixed.caption },
  countdown: { gap: 12, padding: 16 },
  clockRow: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'box-none' },
  slot: { width: 28, pointerEvents: 'box-none' },
  bigTitle: {
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 22,
    textAlign: 'center',
  },
  bigSubtitle: { fontSize: fontSizes.fixed.text, lineHeight: 18, textAlign: 'center' },
});
