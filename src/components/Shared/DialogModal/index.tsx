import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CloseButton } from '../CloseButton';
import { Dialog } from '../Dialog';
import { Icon } from '../Icon';
import { NorvButton } from '../NorvButton';
import { Text } from '../Text';
import { screenReader } from '@/platform/screenReader';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';

const LOOKS = {
  info: { glyph: 'information-outline', circle: colors.greenLime },
  alert: { glyph: 'alert-circle-outline', circle: colors.feedback.alertIconBackground },
  blocked: { glyph: 'cancel', circle: colors.feedback.alertIconBackground },
} as const;

interface DialogAction {
  label: string;
  onPress(): void;
}

interface Props {
  visible: boolean;
  /** Selects the icon. */
  variant: keyof typeof LOOKS;
  title: string;
  /** The icon above the title, beside it, or large and centred above it. */
  layout?: 'stacked' | 'inline' | 'centered';
  children: ReactNode;
  primaryAction: DialogAction;
  secondaryAction?: DialogAction;
  /** Called by a tap outside, the back key and the close button. Without it they do nothing. */
  onDismiss?(): void;
}

/** The duration of the fade-in, during which a screen reader ignores a focus change. */
const FOCUS_DELAY = 300;
const SIDE_MARGIN = 24;
const MAX_WIDTH = 440;

/** A dialog with icon, title, body and one or two buttons. The caller hides it. */
export function DialogModal({
  visible,
  variant,
  title,
  layout = 'stacked',
  children,
  primaryAction,
  secondaryAction,
  onDismiss,
}: Props) {
  const { width } = useWindowDimensions();
  const isCentered = layout === 'centered';

  return (
    <Dialog
      isPrompt
      visible={visible}
      label={title}
      onBack={onDismiss}
      onPressOutside={onDismiss}
      style={[styles.card, { width: Math.min(width - 2 * SIDE_MARGIN, MAX_WIDTH) }]}
    >
      {isCentered && onDismiss && (
        <CloseButton onPress={onDismiss} style={styles.close}>
          <Icon set="community" name="close" size={24} />
        </CloseButton>
      )}
      <ScrollView style={styles.scroll}>
        <View style={[styles.header, styles[layout]]}>
          <Sign variant={variant} isLarge={isCentered} />
          <Title text={title} isCentered={isCentered} takesFocus={visible} />
        </View>
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        <NorvButton variant="action" onPress={primaryAction.onPress}>
          {primaryAction.label}
        </NorvButton>
        {secondaryAction && (
          <NorvButton variant="action" isPrimary={false} onPress={secondaryAction.onPress}>
            {secondaryAction.label}
          </NorvButton>
        )}
      </View>
    </Dialog>
  );
}

/** Mounted when the dialog gets its turn, so that the focus delay starts then. */
function Title(props: { text: string; isCentered: boolean; takesFocus: boolean }) {
  const { text, isCentered, takesFocus } = props;
  const ref = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!takesFocus) return;
    return clock.after(FOCUS_DELAY, () => ref.current && screenReader.focus(ref.current));
  }, [takesFocus]);

  return (
    <View
      ref={ref}
      accessible
      accessibilityRole="header"
      aria-level={2}
      style={[styles.heading, isCentered && styles.wide]}
    >
      <Text style={[styles.title, isCentered && styles.middle]}>{text}</Text>
    </View>
  );
}

function Sign({ variant, isLarge }: { variant: keyof typeof LOOKS; isLarge: boolean }) {
  const { glyph, circle } = LOOKS[variant];
  if (isLarge) {
    return <Icon set="community" name={glyph} size={72} color={colors.feedback.dangerBorder} />;
  }
  return (
    <View style={[styles.circle, { backgroundColor: circle }]}>
      <Icon set="community" name={glyph} size={26} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 24 },
  close: { position: 'absolute', top: 4, right: 4, zIndex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  header: { marginBottom: 16 },
  stacked: { alignItems: 'flex-start', gap: 16 },
  inline: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  centered: { alignItems: 'center', gap: 16, paddingTop: 8 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  heading: { flexShrink: 1 },
  // Extends into the card's padding, so that a two-line title stays on two lines on a narrow phone.
  wide: { marginHorizontal: -16 },
  title: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.sectionTitle, lineHeight: 28 },
  middle: { textAlign: 'center' },
  buttons: { gap: 12, marginTop: 24 },
});
