/*
 * Holds the order summary and the support screens within one customer-support provider. The
 * summary goes back to the home tab, and the support screens pop to the screen before them. The
 * chat is the exception in its group: it closes with an icon on the right.
 */
import { View } from 'react-native';
import {
  navigationBack,
  navigationTitleClose,
  stackNavigatorScreenOptions,
  supportStackScreenOptions,
} from '../headerPresets';
import { titled } from '../routeHeaders';
import { screen, ScreenGroup, Stack } from '../stack';
import { CustomerSupportProvider } from '@/contexts/CustomerSupport/CustomerSupportProvider';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { CloseIcon } from '@/components/Shop/Header/CloseIcon';

/** Nothing opens this tab yet. */
export function ResumeOrderStack() {
  return (
    <CustomerSupportProvider>
      <Stack screenOptions={stackNavigatorScreenOptions}>
        {screen(
          'OrderResume',
          ({ navigation }) => navigationBack(() => navigation.navigate('home')),
          titled,
        )}
        <ScreenGroup screenOptions={supportStackScreenOptions}>
          {screen('atendimentoAoCliente', backWithCentredTitle, titled)}
          {screen('chat', navigationTitleClose('Chat Norv Ziva'), ({ navigation }) => ({
            // The icon sits on the support header's background, hence the explicit white.
            headerRight: () => (
              <CloseIcon name="close" size={24} color={colors.white} onPress={navigation.goBack} />
            ),
          }))}
          {screen('protocolServices', backWithCentredTitle, titled)}
        </ScreenGroup>
      </Stack>
    </CustomerSupportProvider>
  );
}

/**
 * The spread comes first, so the headerRight below wins over one from navigationBack. The empty
 * view takes up 16 points on the right, opposite the back button.
 */
const backWithCentredTitle = ({ navigation }: { navigation: AppNavigation }) => ({
  ...navigationBack(navigation.goBack),
  headerRight: () => <View style={{ width: 16 }} />,
});
