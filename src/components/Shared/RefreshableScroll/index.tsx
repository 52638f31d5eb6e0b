import { RefreshControl, ScrollView } from 'react-native';
import type { RefreshableScrollProps } from './types';
import { colors } from '@/theme/colors';

/** A scrolling page with pull-to-refresh. Its content fills at least the visible height. */
export const RefreshableScroll = ({ children, ...refresh }: RefreshableScrollProps) => (
  <ScrollView
    contentContainerStyle={{ flexGrow: 1 }}
    refreshControl={
      <RefreshControl {...refresh} colors={[colors.primaryColor]} tintColor={colors.primaryColor} />
    }
  >
    {children}
  </ScrollView>
);
