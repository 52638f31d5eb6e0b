/*
 * Supplies the small parts of a notice bar: its icon, action button, close button and countdown.
 * They keep no state of their own: colours arrive through props, mostly as a palette, and presses
 * and expiry go back up through callbacks. The icon and the action draw nothing when there is
 * nothing to show.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CountdownBoxes } from '../CountdownBoxes';
import { HELLO_BAR_PADDING } from './helloBarRules';
import type { BarAction, BarIcon, HelloBarPalette } from './helloBarTypes';
import { Icon } from '@/components/Shared/Icon';
import { NamedMaterialIcon } from '@/components/Shared/Icon/NamedMaterialIcon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function HelloBarIcon({ icon, color = colors.white }: { icon?: BarIcon; color?: string }) {
  if (!icon) return null;
  // The coupon badge has fixed colours and ignores the `color` prop.
  if (icon.kind === 'coupon') {
    return (
      <View aria-hidden style={styles.icon}>
        <View style={styles.coupon}>
          <Icon set="community" name="ticket" size={20} color={colors.white} />
        </View>
      </View>
    );
  }
  const text = icon.kind === 'icon' ? icon.name : icon.value;
  if (!text) return null;
  // Serves two cases: it is drawn directly for a kind other than 'icon', and for a named icon it
  // is the fallback, where the text is the icon's name.
  const emoji = (
    <Text numberOfLines={1} color={color} style={styles.emoji}>
      {text}
    </Text>
  );
  return (
    <View aria-hidden style={styles.icon}>
      {icon.kind === 'icon' ? (
        <NamedMaterialIcon name={text} size={24} color={color} fallback={emoji} />
      ) : (
        emoji
      )}
    </View>
  );
}

interface ActionProps {
  action?: BarAction;
  palette: HelloBarPalette;
  /**
   * 'sm' changes neither font nor padding. It centres the button, adds a shadow and raises the
   * maximum width from 50% to 100%.
   */
  size?: 'md' | 'sm';
  onPress(): void;
}

export function HelloBarAction({ action, palette, size = 'md', onPress }: ActionProps) {
  // The label decides whether there is a button: a redirect or coupon without one draws nothing.
  if (!action?.label) return null;
  // The copy icon shows only for a coupon without a redirect, the same case in which runAction of
  // HelloBarStrip copies. Both conditions must stay in step, or the icon would promise the wrong
  // result.
  return (
    <Pressable
      role="button"
      aria-label={action.label}
      style={[
        styles.action,
        size === 'sm' && styles.centredAction,
        { backgroundColor: palette.actionBackground },
      ]}
      onPress={onPress}
    >
      {action.coupon && !action.redirect ? (
        <Icon set="material" name="content-copy" size={14} color={palette.actionLabel} />
      ) : null}
      <Text
        numberOfLines={1}
        family={fonts.semibold}
        size={fontSizes.fixed.text}
        color={palette.actionLabel}
        style={styles.actionLabel}
      >
        {action.label}
      </Text>
    </Pressable>
  );
}

interface CloseProps {
  color: string;
  /**
   * Takes the button out of the flow and pins it to the top right corner, HELLO_BAR_PADDING away
   * from both edges.
   */
  floating?: boolean;
  onPress(): void;
}

/**
 * The hitSlop of 8 on each side widens the 28 by 28 button to a touch area of 44 by 44.
 */
export const HelloBarClose = ({ color, floating, onPress }: CloseProps) => (
  <Pressable
    role="button"
    aria-label="Fechar aviso"
    hitSlop={8}
    style={[styles.close, floating && styles.floating]}
    onPress={onPress}
  >
    <Text size={fontSizes.fixed.headline} color={color} style={styles.cross}>
      ×
    </Text>
  </Pressable>
);

interface ClockProps {
  endsAt: string;
  palette: HelloBarPalette;
  onExpire(): void;
}

export function CountdownClock({ endsAt, palette, onExpire }: ClockProps) {
  // A text that Date can't parse gives NaN. In that case onExpire is withheld below, so an
  // unreadable date can't count as an expired one.
  const endAt = new Date(endsAt).getTime();
  return (
    <CountdownBoxes
      endAt={endAt}
      onExpire={Number.isNaN(endAt) ? undefined : onExpire}
      style={styles.clock}
      separator={
        <Text family={fonts.semibold} size={fontSizes.fixed.sectionTitle} color={palette.title}>
          :
        </Text>
      }
      renderUnit={(value, label) => (
        <View style={[styles.box, { backgroundColor: palette.timerBox }]}>
          <Text
            family={fonts.bold}
            size={fontSizes.fixed.largeTitle}
            color={palette.title}
            style={styles.digits}
          >
            {value}
          </Text>
          <Text size={fontSizes.fixed.mini} color={palette.subtitle} style={styles.unit}>
            {label}
          </Text>
        </View>
      )}
    />
  );
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;
const RAISED = { boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)' };

/**
 * The entry centredAction is applied after action, so its maxWidth replaces the 50%. Fixed box
 * widths and tabular digits keep the clock from shifting as the numbers change, and pointerEvents
 * 'none' lets touches on the icon and clock reach what lies beneath.
 */
const styles = StyleSheet.create({
  icon: { ...CENTRED, width: 32, height: 32, pointerEvents: 'none' },
  coupon: { ...CENTRED, width: 28, height: 28, borderRadius: 6, backgroundColor: '#f04e6e' },
  emoji: { fontSize: fontSizes.fixed.title, lineHeight: 26 },
  action: {
    ...CENTRED,
    minWidth: 77,
    // Leaves room for the bar's text.
    maxWidth: '50%',
    minHeight: 36,
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 6,
  },
  centredAction: { ...RAISED, maxWidth: '100%', alignSelf: 'center' },
  actionLabel: { flexShrink: 1 },
  close: { ...CENTRED, width: 28, height: 28, borderRadius: 14 },
  floating: { position: 'absolute', top: HELLO_BAR_PADDING, right: HELLO_BAR_PADDING },
  cross: { lineHeight: 28 },
  clock: { alignItems: 'center', gap: 4, pointerEvents: 'none' },
  box: { ...CENTRED, ...RAISED, width: 48, height: 52, borderRadius: 8 },
  digits: { lineHeight: 28, fontVariant: ['tabular-nums'] },
  unit: { letterSpacing: 0.5 },
});
