/*
 * Fills the screen with the ring logo and a title while ticket data loads. The title is announced
 * as an alert, and the view grows to the height its container leaves free.
 */
import { StyleSheet, View } from 'react-native';
import { LogoRing } from '@/components/Shared/LogoRing';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const { background, text } = colors.protocols.loading;

/** The waiting view of the ticket screens. The title breaks after its first word. */
export function Loading({ title = '' }: { title?: string }) {
  // 'Carregando seus protocolos' gives 'Carregando' above 'seus protocolos'. A single word is
  // followed by an empty line.
  const [first, ...rest] = title.split(' ');
  return (
    <View style={styles.view}>
      <LogoRing />
      <Text role="alert" color={text} style={styles.title}>
        {`${first}\n${rest.join(' ')}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: background,
  },
  title: {
    width: 200,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.title,
    textAlign: 'center',
  },
});
