/*
 * Draws a modal window with a title and a close button, and fills its body by type: the terms,
 * which are fetched here, or the points history. One object of titles yields both the window types
 * and their texts, and the points header labels its buttons from the same object. The terms go
 * from the load hook to a loader, a failure with a retry, or scrollable HTML.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { HistoryComponent } from './HistoryComponent';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Html } from '@/components/Shared/Html';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { handleRequestError } from '@/components/Shared/messages';
import { Text } from '@/components/Shared/Text';
import { getTerms } from '@/services/club/norvClub';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * A key added here widens WindowType. The icon map of the points header then needs the same key,
 * and ClubWindow would show the history for it, since its body tests only for 'terms'.
 */
export const WINDOW_TITLES = { terms: 'Regulamento', history: 'Histórico de pontos' };
export type WindowType = keyof typeof WINDOW_TITLES;

/** Render it only while it is open, so that each opening loads its content again. */
export const ClubWindow = ({ type, onClose }: { type: WindowType; onClose(): void }) => (
  <Dialog visible label={WINDOW_TITLES[type]} onBack={onClose} style={styles.card}>
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {WINDOW_TITLES[type]}
      </Text>
      <CloseButton onPress={onClose} />
    </View>
    {type === 'terms' ? <TermsComponent /> : <HistoryComponent />}
  </Dialog>
);

function TermsComponent() {
  // The dependency list is empty because the request takes no value from this component.
  const { data, isLoading, error, reload } = useLoad(getTerms, [], {
    onError: () => handleRequestError('Ocorreu um erro ao buscar os termos'),
  });
  // The order of these returns keeps data away from Html until neither a load nor an error is
  // reported.
  if (isLoading) return <Loader />;
  if (error) return <LoadFailure onRetry={reload} />;
  return (
    // Focusable, so that a keyboard can scroll it.
    <ScrollView tabIndex={0} contentContainerStyle={styles.terms}>
      <Html html={data} baseStyle={styles.termsText} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', height: '70%', overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 4,
    paddingLeft: 16,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  title: {
    flex: 1,
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
  },
  terms: { padding: 16 },
  termsText: { color: colors.black },
});
