/*
 * Lists the support channels by section and opens the one that is pressed. When the route names a
 * section, the page scrolls to it after gaining focus: the matching view is captured in `target`,
 * measured against `list`, and the result moves `scroll`. Login state decides whether the channel
 * without an address is offered, since that one leads to the customer's tickets inside the app.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ComponentRef, useCallback, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { cardStyles } from '../parts/cardParts';
import { type Channel, SECTIONS } from './sections';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { useReturnToChatOnBack } from '@/contexts/CustomerSupport/chatSupportNavigation';
import { useLogin } from '@/contexts/Login/loginSession';
import type { ScreenProps } from '@/navigation/params';
import { openAddress } from '@/platform/openAddress';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { afterPaint } from '@/utils/afterPaint';
import { clock } from '@/utils/clock';

/**
 * Counted from after the paint, so the position is measured once the layout has had time to
 * settle.
 */
const SCROLL_DELAY_MS = 250;

export function CustomerService({ navigation, route }: ScreenProps<'CustomerService'>) {
  // Params may be missing altogether. Then there is no section to scroll to and the screen counts
  // as not opened from the chat.
  const { section, fromChat = false } = route.params ?? {};
  const isLogged = useLogin((session) => session.isLogged);
  useSmartlookTracking('CustomerService');
  useReturnToChatOnBack(navigation, fromChat);

  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  // `list` and `target` are measured natively, so their views carry `collapsable={false}`: Android
  // may otherwise flatten a view that just does layout, leaving nothing to measure.
  const list = useRef<ComponentRef<typeof View>>(null);
  // Filled by the section whose id equals the route's. With an unknown id it stays null and the
  // page keeps its position.
  const target = useRef<ComponentRef<typeof View>>(null);
  // The callback is memoised on `section`. An inline function would be new on each render and make
  // the effect run again while the screen is focused.
  useFocusEffect(
    useCallback(() => {
      function scrollToSection(): void {
        if (!section || !list.current) return;
        // `y` is relative to `list`, which starts 24 below the top of the content because of the
        // padding. A section at y = 300 gives a scroll to 284 and so sits 40 below the top edge.
        // The first section, at 0, would give -16, which is raised to 0.
        target.current?.measureLayout(list.current, (_x, y) =>
          scroll.current?.scrollTo({ y: Math.max(0, y - 16), animated: false }),
        );
      }
      // What `afterPaint` returns goes to `useFocusEffect` as its cleanup, called when the screen
      // loses focus or `section` changes.
      return afterPaint(() => clock.after(SCROLL_DELAY_MS, scrollToSection));
    }, [section]),
  );

  // A failure to open the address is swallowed, so the press then ends without a message. A
  // channel without `url` goes to the `Protocols` screen, and the filter below hides it from
  // visitors who aren't logged in.
  const open = ({ url }: Channel) =>
    url ? openAddress(url).catch(() => undefined) : navigation.navigate('Protocols');

  return (
    <ScrollView ref={scroll} style={cardStyles.page} contentContainerStyle={styles.content}>
      <View ref={list} collapsable={false} style={styles.sections}>
        {SECTIONS.map(({ id, title, channels }) => (
          <View
            key={id}
            ref={id === section ? target : null}
            collapsable={false}
            style={styles.section}
          >
            <Text
              accessibilityRole="header"
              color={colors.blackGray}
              family={fonts.bold}
              size={fontSizes.fixed.heading}
            >
              {title}
            </Text>
            {channels
              .filter(({ url }) => url || isLogged)
              .map((channel) => (
                <ChannelCard key={channel.title} {...channel} onPress={() => open(channel)} />
              ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * Description and hours are left out, with their icon, when the channel has none. The handler
 * comes from the parent, so the card needn't know where its button leads.
 */
function ChannelCard(props: Channel & { onPress(): void }) {
  const { icon, title, description, hours, button, onPress } = props;
  return (
    <View style={cardStyles.card}>
      <View style={styles.heading}>
        <Icon {...icon} size={28} color={colors.greenLime} />
        <Text
          color={colors.blackGray}
          family={fonts.semibold}
          size={fontSizes.fixed.subtitle}
          style={styles.text}
        >
          {title}
        </Text>
      </View>
      {description && (
        <Text color={colors.blackGray} size={fontSizes.fixed.text}>
          {description}
        </Text>
      )}
      {hours && (
        <View style={styles.hours}>
          <Icon set="feather" name="clock" size={16} color={colors.greenLime} />
          <Text color={colors.doveGray} size={fontSizes.fixed.smallText} style={styles.text}>
            {hours}
          </Text>
        </View>
      )}
      <NorvButton
        variant="compact"
        borderRadius={8}
        font={fontSizes.fixed.subtitle}
        onPress={onPress}
      >
        {button}
      </NorvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24 },
  sections: { gap: 28 },
  section: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  hours: { flexDirection: 'row', gap: 6 },
  text: { flex: 1 },
});
